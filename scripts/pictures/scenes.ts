import { circle, colour, glyph, icon, path, picture, rect, stroke, tick, type Pictures } from './draw';

const four = (x: number, y: number) =>
  `<g transform="translate(${x} ${y}) scale(1.05)">${stroke('M28 0L0 46H42M31 28V66', colour.teal, 13)}</g>`;

const spark = (x: number, y: number, r: number, fill: string) =>
  path(
    `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`,
    fill,
  );

/** The disc with a floor on which every scene stands. It is translucent, to suit the light and the dark theme. */
const stage = (x: number, y: number, r: number) =>
  circle(x, y, r, colour.teal, 'opacity=".18"') +
  `<ellipse cx="${x}" cy="${y + r * 0.86}" rx="${r * 0.86}" ry="${r * 0.09}" fill="${colour.teal}" opacity=".35"/>` +
  spark(x - r * 0.86, y - r * 0.62, r * 0.12, colour.amber) +
  spark(x + r * 0.9, y - r * 0.5, r * 0.16, '#4DB6AC') +
  circle(x + r * 0.62, y - r * 0.86, r * 0.05, colour.red) +
  circle(x - r * 1.0, y + r * 0.2, r * 0.05, '#4DB6AC');

const phone = (x: number, y: number, w: number, screen = '') => {
  const h = w * 1.85;
  const edge = w * 0.07;
  return (
    rect(x, y, w, h, w * 0.15, '#546E7A') +
    rect(x + edge, y + edge, w - 2 * edge, h - 2 * edge, w * 0.09, colour.white) +
    rect(x + w * 0.36, y + edge, w * 0.28, w * 0.06, w * 0.03, '#546E7A') +
    screen
  );
};

/** A person at a counter under an awning, in a square of 100. */
const stall = (person: string) => {
  const stripes = [0, 1, 2, 3, 4, 5].map((i) => {
    const x = 5 + i * 15;
    return path(`M${x} 8H${x + 15}V22A7.5 7.5 0 0 1 ${x} 22Z`, i % 2 ? colour.mint : colour.teal);
  });
  return (
    rect(10, 20, 4, 70, 0, '#998EA4') +
    rect(86, 20, 4, 70, 0, '#998EA4') +
    icon(person, 22, 22, 56) +
    stripes.join('') +
    rect(5, 5, 90, 6, 3, colour.deepTeal) +
    rect(8, 72, 84, 22, 2, colour.teal) +
    rect(4, 67, 92, 8, 3, colour.amber) +
    circle(50, 84, 6, colour.amber) +
    icon('coin', 70, 54, 13)
  );
};

/** The wide pictures at the top of the sign-in pages fill their box. */
const banner = (height: number, body: string) =>
  rect(0, 0, 200, height, 0, colour.teal) +
  circle(100, height / 2, 72, colour.white, 'opacity=".08"') +
  circle(100, height / 2, 50, colour.white, 'opacity=".1"') +
  circle(16, height - 8, 26, colour.deepTeal, 'opacity=".5"') +
  circle(188, 12, 30, colour.deepTeal, 'opacity=".5"') +
  spark(40, 26, 5, colour.amber) +
  spark(164, 80, 6, colour.mint) +
  body;

const codeDots = (x: number, y: number, gap: number, r: number, fill: string) =>
  [0, 1, 2, 3].map((i) => circle(x + i * gap, y, r, fill)).join('');

const bubble = (x: number, y: number, w: number, h: number, fill: string, body = '') =>
  rect(x, y, w, h, h * 0.28, fill) +
  path(`M${x + w * 0.16} ${y + h - 2}V${y + h * 1.35}L${x + w * 0.42} ${y + h - 2}Z`, fill) +
  body;

/** Looks like a QR code; a fixed sequence decides which dots are black. */
function qrCode(x: number, y: number, size: number): string {
  const count = 21;
  const dot = size / count;
  const corners: [column: number, row: number][] = [
    [0, 0],
    [count - 7, 0],
    [0, count - 7],
  ];
  const inCorner = (column: number, row: number) =>
    corners.some(([a, b]) => column >= a - 1 && column <= a + 7 && row >= b - 1 && row <= b + 7);
  let seed = 7;
  let dots = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      seed = (seed * 1103515245 + 12345) % 2147483648;
      if (seed / 2147483648 < 0.48 && !inCorner(column, row)) {
        dots += `M${(x + column * dot).toFixed(2)} ${(y + row * dot).toFixed(2)}h${dot}v${dot}h-${dot}z`;
      }
    }
  }
  const eyes = corners.map(([a, b]) => {
    const left = x + a * dot;
    const top = y + b * dot;
    return (
      rect(
        left + dot / 2,
        top + dot / 2,
        6 * dot,
        6 * dot,
        dot,
        'none',
        `stroke="${colour.deepTeal}" stroke-width="${dot}"`,
      ) + rect(left + 2 * dot, top + 2 * dot, 3 * dot, 3 * dot, dot * 0.6, colour.deepTeal)
    );
  });
  return path(dots, '#263238', 'shape-rendering="crispEdges"') + eyes.join('');
}

const headset =
  stroke('M37 32V27C37 14 63 14 63 27V32', colour.ink, 2.4) +
  rect(33.5, 27, 5.5, 9, 2.7, colour.ink) +
  rect(61, 27, 5.5, 9, 2.7, colour.ink) +
  stroke('M64 36C64 43 61 46 57.5 46.5', colour.ink, 1.6) +
  circle(57, 46.5, 1.8, colour.ink);

const noSignal =
  stroke('M70 84Q100 58 130 84M81 97Q100 80 119 97', colour.teal, 8) +
  circle(100, 110, 6, colour.teal) +
  stroke('M80 68L124 114', colour.paper, 15) +
  stroke('M80 68L124 114', colour.red, 8);

export const scenes: Pictures = {
  'assets/images/404.png': picture(
    [200, 200],
    750,
    stage(100, 100, 84) + four(26, 66) + four(132, 66) + icon('magnifying-glass-tilted-left', 66, 62, 78),
  ),
  'assets/images/500.png': picture(
    [200, 200],
    750,
    stage(100, 100, 84) +
      [44, 80, 116]
        .map(
          (y, i) =>
            rect(50, y, 100, 32, 7, '#546E7A') +
            rect(55, y + 5, 90, 22, 4, '#78909C') +
            circle(66, y + 16, 4.5, i === 1 ? colour.red : colour.green) +
            circle(79, y + 16, 4.5, i === 1 ? colour.red : colour.amber) +
            stroke(`M100 ${y + 12}H135M100 ${y + 20}H135`, '#CFD8DC', 3),
        )
        .join('') +
      icon('construction', 94, 106, 72) +
      icon('high-voltage', 24, 60, 42, -12),
  ),
  'assets/images/unknown.png': picture(
    [200, 200],
    750,
    stage(100, 100, 84) +
      icon('woman-shrugging-medium', 42, 58, 116) +
      icon('red-question-mark', 84, 16, 38) +
      icon('white-question-mark', 42, 36, 26, -18) +
      icon('white-question-mark', 132, 36, 26, 18),
  ),
  'assets/images/no_connection.png': picture(
    [200, 200],
    600,
    stage(100, 100, 84) + icon('cloud', 28, 16, 144) + noSignal,
  ),
  'assets/images/empty_slip.png': picture(
    [180, 180],
    540,
    stage(90, 90, 75) + icon('receipt', 26, 24, 118, -6) + icon('magnifying-glass-tilted-left', 88, 84, 68),
  ),
  'assets/icons/denied_removebg.png': picture(
    [200, 200],
    600,
    stage(100, 100, 84) + icon('locked', 38, 24, 124) + icon('no-entry', 112, 104, 62),
  ),
  'assets/images/waiting.png': picture(
    [200, 200],
    750,
    stage(100, 100, 84) + icon('clipboard', 28, 26, 124) + icon('hourglass-not-done', 100, 88, 82),
  ),
  'assets/images/coming_soon.png': picture(
    [150, 100],
    450,
    stage(75, 50, 42) +
      icon('rocket', 42, 8, 66) +
      icon('cloud', 18, 56, 40) +
      icon('cloud', 48, 66, 34) +
      icon('sparkles', 104, 50, 20),
  ),
  'assets/icons/noti_detail.png': picture(
    [250, 200],
    750,
    stage(125, 100, 84) +
      icon('envelope', 44, 74, 112) +
      icon('bell', 106, 26, 98, 12) +
      circle(188, 50, 15, colour.red) +
      stroke('M184 46L189 42V58', colour.white, 4.5),
  ),
  'assets/images/birthday.png': picture(
    [200, 160],
    600,
    stage(100, 82, 70) +
      icon('balloon', 16, 12, 62, -10) +
      icon('balloon', 124, 8, 62, 12) +
      icon('birthday-cake', 52, 48, 96) +
      icon('wrapped-gift', 130, 98, 44) +
      icon('party-popper', 26, 98, 42),
  ),
  'assets/images/c_service.png': picture(
    [100, 100],
    360,
    stage(50, 50, 42) +
      `<g transform="translate(-6 8)">${icon('woman-office-worker-medium', 14, 10, 72)}${headset}</g>` +
      bubble(60, 12, 32, 20, colour.teal, codeDots(68, 22, 5.3, 1.9, colour.white)),
  ),
  'assets/images/agent.png': picture([100, 100], 300, stall('man-office-worker-medium')),
  'assets/images/payment.png': picture(
    [200, 160],
    900,
    stage(100, 82, 70) +
      phone(
        68,
        14,
        68,
        glyph('qrcode', 79, 34, 46, colour.deepTeal) + rect(82, 92, 40, 10, 5, colour.teal) + tick(102, 118, 9),
      ) +
      icon('credit-card', 118, 60, 62, 10) +
      icon('coin', 20, 92, 42) +
      icon('coin', 40, 68, 32),
  ),
  'assets/images/payment_agent.png': picture(
    [200, 130],
    900,
    `<ellipse cx="100" cy="121" rx="94" ry="6" fill="${colour.teal}" opacity=".35"/>` +
      circle(100, 64, 58, colour.teal, 'opacity=".18"') +
      `<g transform="translate(8 8) scale(1.15)">${stall('man-office-worker-medium')}</g>` +
      icon('woman-raising-hand-medium', 122, 52, 72) +
      icon('coin', 128, 32, 15) +
      spark(184, 26, 7, colour.amber) +
      spark(136, 18, 5, '#4DB6AC'),
  ),
  'assets/icon/otp.png': picture(
    [200, 100],
    1080,
    banner(
      100,
      phone(
        78,
        12,
        44,
        rect(85, 34, 30, 16, 3, colour.mint) +
          codeDots(89.5, 42, 7, 2, colour.deepTeal) +
          rect(85, 56, 30, 7, 3.5, colour.teal),
      ) +
        bubble(112, 14, 50, 24, colour.amber, codeDots(122, 26, 10, 3, colour.white)) +
        icon('incoming-envelope', 30, 40, 42),
    ),
  ),
  'assets/icon/otp_verify.jpg': picture(
    [200, 106],
    1080,
    banner(
      106,
      phone(
        58,
        12,
        46,
        rect(65, 38, 32, 16, 3, colour.mint) +
          codeDots(70, 46, 7.3, 2, colour.deepTeal) +
          rect(65, 62, 32, 7, 3.5, colour.teal),
      ) +
        icon('shield', 88, 30, 58) +
        tick(117, 58, 13),
    ),
    colour.teal,
  ),
  'assets/icon/forgot_pass.jpg': picture(
    [200, 106],
    1080,
    banner(
      106,
      icon('locked', 62, 12, 78) +
        icon('key', 118, 50, 42, 8) +
        glyph('help', 30, 42, 34, colour.white) +
        glyph('help', 134, 14, 30, colour.white),
    ),
    colour.teal,
  ),
  'assets/icons/qr_code.png': picture(
    [200, 200],
    600,
    rect(18, 18, 164, 164, 16, colour.white) +
      qrCode(37, 37, 126) +
      stroke(
        'M8 46V24Q8 8 24 8H46M154 8H176Q192 8 192 24V46M192 154V176Q192 192 176 192H154M46 192H24Q8 192 8 176V154',
        colour.teal,
        8,
      ) +
      rect(14, 97, 172, 6, 3, colour.amber),
  ),
  // These two fill a box in place of a photo.
  'assets/icon/store_err.png': picture(
    [100, 100],
    600,
    rect(0, 0, 100, 100, 0, colour.teal, 'opacity=".2"') +
      rect(24, 44, 52, 34, 2, colour.paper) +
      rect(30, 52, 20, 16, 2, '#00A6ED') +
      rect(55, 52, 14, 26, 2, colour.ink) +
      [0, 1, 2, 3, 4]
        .map((i) =>
          path(`M${20 + i * 12} 28H${32 + i * 12}V44A6 6 0 0 1 ${20 + i * 12} 44Z`, i % 2 ? colour.white : colour.red),
        )
        .join('') +
      rect(18, 76, 64, 4, 2, '#998EA4'),
  ),
  'assets/images/spm.png': picture(
    [100, 100],
    300,
    icon('shopping-bags', 24, 0, 54) + icon('shopping-cart', 2, 16, 84),
  ),
};
