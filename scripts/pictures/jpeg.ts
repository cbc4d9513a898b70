// A plain baseline encoder: no colour subsampling, the usual tables of the standard.

const zigzag = [
  0, 1, 8, 16, 9, 2, 3, 10, 17, 24, 32, 25, 18, 11, 4, 5, 12, 19, 26, 33, 40, 48, 41, 34, 27, 20, 13, 6, 7, 14, 21, 28,
  35, 42, 49, 56, 57, 50, 43, 36, 29, 22, 15, 23, 30, 37, 44, 51, 58, 59, 52, 45, 38, 31, 39, 46, 53, 60, 61, 54, 47,
  55, 62, 63,
];

const brightnessSteps = [
  16, 11, 10, 16, 24, 40, 51, 61, 12, 12, 14, 19, 26, 58, 60, 55, 14, 13, 16, 24, 40, 57, 69, 56, 14, 17, 22, 29, 51,
  87, 80, 62, 18, 22, 37, 56, 68, 109, 103, 77, 24, 35, 55, 64, 81, 104, 113, 92, 49, 64, 78, 87, 103, 121, 120, 101,
  72, 92, 95, 98, 112, 100, 103, 99,
];

/** How many codes there are of each length from 1 to 16, and what they stand for. */
type CodeTable = { counts: number[]; values: number[] };

const sizeTable: CodeTable = {
  counts: [0, 1, 5, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0],
  values: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11],
};

const runTable: CodeTable = {
  counts: [0, 2, 1, 3, 3, 2, 4, 3, 5, 5, 4, 4, 0, 0, 1, 125],
  values: [
    ...Buffer.from(
      '0102030004110512213141061351610722711432' +
        '8191a1082342b1c11552d1f02433627282090a161718191a25262728292a3435363738393a434445464748494a53545556575859' +
        '5a636465666768696a737475767778797a838485868788898a92939495969798999aa2a3a4a5a6a7a8a9aab2b3b4b5b6b7b8b9ba' +
        'c2c3c4c5c6c7c8c9cad2d3d4d5d6d7d8d9dae1e2e3e4e5e6e7e8e9eaf1f2f3f4f5f6f7f8f9fa',
      'hex',
    ),
  ],
};

function codesOf({ counts, values }: CodeTable): Map<number, [code: number, length: number]> {
  const codes = new Map<number, [number, number]>();
  let code = 0;
  let at = 0;
  counts.forEach((count, i) => {
    for (let n = 0; n < count; n++) codes.set(values[at++]!, [code++, i + 1]);
    code <<= 1;
  });
  return codes;
}

const waves = Array.from({ length: 64 }, (_, i) => {
  const [frequency, place] = [i >> 3, i & 7];
  return (frequency ? 0.5 : Math.SQRT1_2 / 2) * Math.cos(((2 * place + 1) * frequency * Math.PI) / 16);
});

/** The frequencies of a block of 8 by 8: rows first, then columns. */
function transform(block: Float64Array): Float64Array {
  const half = new Float64Array(64);
  const result = new Float64Array(64);
  const passes: [from: Float64Array, to: Float64Array][] = [
    [block, half],
    [half, result],
  ];
  for (const [from, to] of passes) {
    for (let line = 0; line < 8; line++) {
      for (let frequency = 0; frequency < 8; frequency++) {
        let sum = 0;
        for (let place = 0; place < 8; place++) sum += from[line * 8 + place]! * waves[frequency * 8 + place]!;
        // Written turned, so that the second pass takes the columns and turns them back.
        to[frequency * 8 + line] = sum;
      }
    }
  }
  return result;
}

const segment = (marker: number, body: number[]) => [
  0xff,
  marker,
  (body.length + 2) >> 8,
  (body.length + 2) & 255,
  ...body,
];
const tableSegment = (kind: number, { counts, values }: CodeTable) => segment(0xc4, [kind, ...counts, ...values]);

/** Takes opaque RGBA pixels; `quality` goes from 50 to 100. */
export function encodeJpeg(pixels: Uint8Array, width: number, height: number, quality: number): Buffer {
  const steps = brightnessSteps.map((step) => Math.max(1, Math.round((step * (100 - quality)) / 50)));
  const sizes = codesOf(sizeTable);
  const runs = codesOf(runTable);
  const data: number[] = [];
  let buffer = 0;
  let filled = 0;

  const write = ([bits, length]: [number, number]) => {
    for (let i = length - 1; i >= 0; i--) {
      buffer = (buffer << 1) | ((bits >> i) & 1);
      if (++filled < 8) continue;
      data.push(buffer);
      if (buffer === 255) data.push(0);
      buffer = filled = 0;
    }
  };
  const writeValue = (value: number, size: number) => write([value < 0 ? value + (1 << size) - 1 : value, size]);
  const sizeOf = (value: number) => 32 - Math.clz32(Math.abs(value));

  const writeBlock = (block: Float64Array, previous: number): number => {
    const frequencies = transform(block);
    const values = zigzag.map((at) => Math.round(frequencies[at]! / steps[at]!));
    const change = values[0]! - previous;
    write(sizes.get(sizeOf(change))!);
    writeValue(change, sizeOf(change));
    let zeros = 0;
    for (const value of values.slice(1)) {
      if (value === 0) {
        zeros++;
        continue;
      }
      for (; zeros > 15; zeros -= 16) write(runs.get(0xf0)!);
      write(runs.get((zeros << 4) | sizeOf(value))!);
      writeValue(value, sizeOf(value));
      zeros = 0;
    }
    if (zeros > 0) write(runs.get(0)!);
    return values[0]!;
  };

  const channels: [red: number, green: number, blue: number, shift: number][] = [
    [0.299, 0.587, 0.114, -128],
    [-0.168736, -0.331264, 0.5, 0],
    [0.5, -0.418688, -0.081312, 0],
  ];
  const previous = [0, 0, 0];
  for (let top = 0; top < height; top += 8) {
    for (let left = 0; left < width; left += 8) {
      channels.forEach(([red, green, blue, shift], channel) => {
        const block = new Float64Array(64);
        for (let i = 0; i < 64; i++) {
          const x = Math.min(left + (i & 7), width - 1);
          const y = Math.min(top + (i >> 3), height - 1);
          const at = (y * width + x) * 4;
          block[i] = red * pixels[at]! + green * pixels[at + 1]! + blue * pixels[at + 2]! + shift;
        }
        previous[channel] = writeBlock(block, previous[channel]!);
      });
    }
  }
  write([0x7f, 7]);

  const head = [
    [0xff, 0xd8],
    segment(0xe0, [...Buffer.from('JFIF\0'), 1, 1, 0, 0, 1, 0, 1, 0, 0]),
    segment(0xdb, [0, ...zigzag.map((at) => steps[at]!)]),
    segment(0xc0, [8, height >> 8, height & 255, width >> 8, width & 255, 3, 1, 0x11, 0, 2, 0x11, 0, 3, 0x11, 0]),
    tableSegment(0x00, sizeTable),
    tableSegment(0x10, runTable),
    segment(0xda, [3, 1, 0, 2, 0, 3, 0, 0, 63, 0]),
  ];
  return Buffer.concat([...head, data, [0xff, 0xd9]].map((part) => Buffer.from(part)));
}
