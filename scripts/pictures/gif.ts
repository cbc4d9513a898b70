type Frame = { pixels: Uint8Array; width: number; height: number };

/** LZW compression as GIF defines it: codes get longer as the dictionary grows, and lie in blocks of up to 255 bytes. */
function compress(indices: Uint8Array, bits: number): number[] {
  const clear = 1 << bits;
  const bytes: number[] = [];
  let buffer = 0;
  let filled = 0;
  let codeBits = bits + 1;
  let next = clear + 2;
  let known = new Map<number, number>();

  const write = (code: number) => {
    buffer |= code << filled;
    filled += codeBits;
    while (filled >= 8) {
      bytes.push(buffer & 255);
      buffer >>>= 8;
      filled -= 8;
    }
  };

  write(clear);
  let prefix = indices[0]!;
  for (const index of indices.subarray(1)) {
    const key = (prefix << 8) | index;
    const code = known.get(key);
    if (code !== undefined) {
      prefix = code;
      continue;
    }
    write(prefix);
    if (next < 4096) {
      if (next === 1 << codeBits) codeBits++;
      known.set(key, next++);
    } else {
      write(clear);
      known = new Map();
      next = clear + 2;
      codeBits = bits + 1;
    }
    prefix = index;
  }
  write(prefix);
  // A decoder has added one more entry by now, and may already expect longer codes.
  if (next === 1 << codeBits && codeBits < 12) codeBits++;
  write(clear + 1);
  if (filled > 0) bytes.push(buffer & 255);

  const blocks = [bits];
  for (let at = 0; at < bytes.length; at += 255) {
    const block = bytes.slice(at, at + 255);
    blocks.push(block.length, ...block);
  }
  return [...blocks, 0];
}

const short = (value: number) => [value & 255, value >> 8];
const text = (value: string) => [...Buffer.from(value, 'latin1')];

/** An endless animation. Pixels that are less than half opaque become transparent; all frames together may have 255 colours. */
export function encodeGif(frames: Frame[], frameMilliseconds: number): Buffer {
  const palette = new Map<number, number>([[-1, 0]]);
  const indexed = frames.map(({ pixels }) =>
    Uint8Array.from({ length: pixels.length / 4 }, (_, i) => {
      const at = i * 4;
      const rgb = pixels[at + 3]! < 128 ? -1 : (pixels[at]! << 16) | (pixels[at + 1]! << 8) | pixels[at + 2]!;
      if (!palette.has(rgb)) palette.set(rgb, palette.size);
      return palette.get(rgb)!;
    }),
  );
  if (palette.size > 256) throw new Error(`An animation can hold 255 colours, not ${palette.size - 1}`);

  const bits = Math.max(2, Math.ceil(Math.log2(palette.size)));
  const { width, height } = frames[0]!;
  const colours = [...palette.keys()].flatMap((rgb) =>
    rgb < 0 ? [0, 0, 0] : [rgb >> 16, (rgb >> 8) & 255, rgb & 255],
  );
  while (colours.length < 3 << bits) colours.push(0);

  const parts = [
    text('GIF89a'),
    [...short(width), ...short(height), 0xf0 | (bits - 1), 0, 0],
    colours,
    [0x21, 0xff, 11, ...text('NETSCAPE2.0'), 3, 1, 0, 0, 0],
    ...indexed.flatMap((indices) => [
      // Each frame is cleared before the next one, and colour 0 is transparent.
      [0x21, 0xf9, 4, 0x09, ...short(Math.round(frameMilliseconds / 10)), 0, 0],
      [0x2c, 0, 0, 0, 0, ...short(width), ...short(height), 0],
      compress(indices, bits),
    ]),
    [0x3b],
  ];
  return Buffer.concat(parts.map((part) => Buffer.from(part)));
}
