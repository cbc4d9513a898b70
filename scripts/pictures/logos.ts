import { circle, colour, glyph, inset, path, picture, rect, stroke, type Pictures } from './draw';

// Every mark is drawn in a square of 100.

const tile = (fill: string, mark: string) => rect(0, 0, 100, 100, 22, fill) + mark;
const full = (fill: string, mark: string) => rect(0, 0, 100, 100, 0, fill) + mark;

/** A "T" of two leaves. */
const tovalin = (bar: string, stem: string) =>
  path('M16 37A19 19 0 0 1 35 18H84A19 19 0 0 1 65 37Z', bar) + path('M41 43H60V64A19 19 0 0 1 41 83Z', stem);
const tovalinTile = tile(colour.teal, tovalin(colour.white, colour.amber));

/** A "K" with two leaves for its arms. */
const kelm =
  rect(23, 22, 14, 56, 7, colour.white) +
  path('M42 49C42 32 56 22 78 22C78 40 64 49 42 49Z', '#FFD54F') +
  path('M42 52C42 68 56 78 78 78C78 61 64 52 42 52Z', colour.white);
const kelmTile = tile(colour.orange, kelm);
const kelmWord = stroke(
  'M0 0V40M25 0L1 23M9 16L27 40M39 28H61A11.5 11.5 0 1 0 57 37M74 0V40M88 16V40M88 26A9 9 0 0 1 106 26V40M106 26A9 9 0 0 1 124 26V40',
  colour.orange,
  7.5,
);

/** A parcel tied around a coin: the wallet of the payment service. */
const gift =
  stroke('M50 35C44 18 26 18 29 28C31 34 42 35 50 35C58 35 69 34 71 28C74 18 56 18 50 35Z', colour.amber, 6) +
  rect(20, 35, 60, 43, 8, colour.white) +
  rect(45, 35, 10, 43, 0, colour.amber) +
  circle(50, 57, 14, colour.amber, `stroke="${colour.white}" stroke-width="4"`);

/** A person behind a counter. */
const counter =
  circle(50, 32, 13, colour.white) +
  path('M27 64C27 50 37 48 50 48C63 48 73 50 73 64Z', colour.white) +
  rect(17, 66, 66, 12, 6, colour.amber);

/** Two leaves that grow from a coin. */
const sprout = (leaf: string, shade: string) =>
  stroke('M50 66V40', leaf, 6) +
  path('M50 46C50 29 38 22 20 22C20 40 32 46 50 46Z', leaf) +
  path('M50 40C50 26 60 17 80 17C80 33 68 40 50 40Z', shade) +
  circle(50, 72, 15, colour.amber) +
  circle(50, 72, 8, '#E59A1B');

/** Sun over two waves. */
const resort =
  circle(50, 40, 17, colour.amber) +
  stroke('M18 64Q26 56 34 64T50 64T66 64T82 64', colour.white, 7) +
  stroke('M26 79Q34 71 42 79T58 79T74 79', colour.white, 7);

/** Two people talking. */
const community =
  rect(16, 22, 50, 36, 12, colour.white) +
  path('M26 52V70L44 56Z', colour.white) +
  rect(44, 42, 42, 30, 11, colour.amber) +
  path('M76 66V82L60 70Z', colour.amber) +
  [29, 41, 53].map((x) => circle(x, 36, 3.6, '#3F51B5')).join('');

const pharmacy =
  rect(40, 18, 20, 64, 7, colour.white) + rect(18, 40, 64, 20, 7, colour.white) + circle(50, 50, 6, '#00A88F');

const square = (body: string, width: number) => picture([100, 100], width, body);

export const logos: Pictures = {
  'assets/app/icon.png': square(full(colour.teal, inset(7, 7, 86, tovalin(colour.white, colour.amber))), 1024),
  'assets/app/adaptive-foreground.png': square(inset(16, 16, 68, tovalin(colour.white, colour.amber)), 1024),
  'assets/app/splash.png': square(tovalin(colour.teal, colour.amber), 512),
  'assets/app/notification.png': square(inset(-10, -10, 120, tovalin(colour.white, colour.white)), 96),
  'assets/app/favicon.png': square(tovalinTile, 48),

  'assets/icons/tovalin_login_logo.png': square(tovalinTile, 300),
  'assets/icons/tovalin_small_logo.png': square(tovalinTile, 200),
  'assets/images/tovalin_logo.png': square(tovalinTile, 300),
  // A loading ring turns around this logo, so its edge stays free.
  'assets/icons/loading.png': square(inset(15, 15, 70, tovalin(colour.teal, colour.amber)), 240),

  'assets/icons/kelm_logo.png': square(kelmTile, 270),
  'assets/icons/kelm_login_logo.png': picture(
    [160, 100],
    480,
    inset(3, 20, 60, kelmTile) + `<g transform="translate(75 36) scale(.64)">${kelmWord}</g>`,
  ),

  'assets/icons/gift_logo.png': square(tile('#C2185B', gift), 200),
  'assets/icons/gift_big_logo.png': square(tile('#C2185B', gift), 300),
  'assets/icons/agent_big_logo.png': square(tile(colour.deepTeal, counter), 300),
  'assets/icons/microfinance.png': square(tile('#2E7D32', sprout('#A5D6A7', colour.white)), 270),
  'assets/icons/microfinance_removebg.png': square(sprout('#2E9E4F', '#5CC46B'), 210),
  'assets/icons/resort.png': square(tile('#0288D1', resort), 270),
  'assets/images/social_logo.png': square(tile('#3F51B5', community), 200),
  'assets/icons/qr_icon.png': square(tile('#455A64', glyph('qrcode', 10, 10, 80, colour.white)), 200),
  'assets/icon/phar.jpeg': picture([100, 100], 200, full('#00A88F', pharmacy), '#00A88F'),
};
