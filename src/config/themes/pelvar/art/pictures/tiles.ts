/*
 * Makes flat tiles for add-ons and companies: one ground colour with a few centred letters on it.
 * The two tables hold only data; `tile` turns an entry into a picture by looking up its tone and
 * stacking its lines. Add-on entries are short tuples that get their folder, size and font size
 * when the list is built, while company entries are complete `Tile` objects. Two further pictures
 * show a drawing instead of letters and so call `centredPicture` themselves.
 */
import { plane } from '../shapes/outdoors';
import { puzzlePiece } from '../shapes/things';
import { centredPicture, ground, lettering, place, type Size } from '../svg';
import { blue, ink, sky, sun, white } from '../tones';

// Other companies are shown as plain letters on one of our own colours, never with their logo, lettering or colour.
const tones = {
  blue: { fill: blue.base, letters: white },
  navy: { fill: ink.base, letters: white },
  slate: { fill: ink.light, letters: white },
  sky: { fill: sky.base, letters: ink.base },
  pale: { fill: sky.light, letters: ink.base },
  sun: { fill: sun.base, letters: ink.base },
  cream: { fill: sun.light, letters: ink.base },
};
/**
 * Derived from the table, so a new tone needs only a new entry there, and a misspelt tone in the
 * lists fails to compile.
 */
type Tone = keyof typeof tones;

interface Tile {
  readonly file: string;
  readonly size: Size;
  readonly tone: Tone;
  /**
   * One entry for each row, from top to bottom. The text goes into the SVG markup as it is, so it
   * must not contain & or <.
   */
  readonly lines: readonly string[];
  /**
   * In pixels, because `tile` makes one unit equal to one pixel. Nothing shrinks or wraps a long
   * text, so the size has to suit the longest line and the tile's width.
   */
  readonly fontSize: number;
}

function tile({ file, size, tone, lines, fontSize }: Tile) {
  const { fill, letters } = tones[tone];
  // Spreads the rows evenly around the middle, 1.12 font sizes apart. Two lines at size 36 land at
  // y -20.16 and 20.16; a single line gets 0 and stays centred.
  const rows = lines.map((text, row) =>
    place({ y: (row - (lines.length - 1) / 2) * fontSize * 1.12 }, lettering(text, fontSize, letters)),
  );
  // Passing the width as the span keeps the view at the pixel size: a 240 × 120 tile gets a view
  // of 240 × 120 units.
  return centredPicture(file, size, size[0], ground(fill), ...rows);
}

/**
 * The `Size` annotation is needed on these constants: without it they would be inferred as
 * `number[]`, which does not fit the two-number tuple.
 */
const square: Size = [144, 144];
const smallSquare: Size = [120, 120];
const oblong: Size = [240, 120];

/** In alphabetical order. Neighbours have different tones. */
const addOns: readonly (readonly [name: string, letters: string, tone: Tone])[] = [
  ['aov.jpg', 'Ao', 'navy'],
  ['astrogo.png', 'As', 'sky'],
  ['boost.png', 'Bo', 'blue'],
  ['codm.png', 'Co', 'pale'],
  ['dimsum.png', 'Di', 'navy'],
  ['facebook.jpg', 'Fb', 'sun'],
  ['google_meet.png', 'Gm', 'slate'],
  ['iflix.jpg', 'If', 'sky'],
  ['instagram.jpg', 'Ig', 'blue'],
  ['iqiyi.png', 'Iq', 'cream'],
  ['joox.png', 'Jo', 'navy'],
  ['microsoft_teams.png', 'Mt', 'sun'],
  ['ml.png', 'Ml', 'sky'],
  ['netflix.jpg', 'Nf', 'blue'],
  ['pokemon.png', 'Pk', 'slate'],
  ['pubg.jpg', 'Pu', 'sky'],
  ['signal.png', 'Si', 'sun'],
  ['spotify.jpg', 'Sp', 'navy'],
  ['telegram.png', 'Tg', 'cream'],
  ['tiktok.png', 'Tk', 'blue'],
  ['twitch.png', 'Tc', 'pale'],
  ['twitter.jpg', 'Tw', 'sun'],
  ['viu.png', 'Vi', 'navy'],
  ['wechat.png', 'Wc', 'sky'],
  ['whatsapp.jpg', 'Wa', 'blue'],
  ['wild_rift.png', 'Wr', 'cream'],
  ['youtube.jpg', 'Yt', 'navy'],
  ['zoom.png', 'Zo', 'sun'],
];

const companies: readonly Tile[] = [
  { file: 'icons/paypal.png', size: square, tone: 'slate', lines: ['PayPal'], fontSize: 32 },
  { file: 'icons/boost.png', size: square, tone: 'blue', lines: ['Boost'], fontSize: 36 },
  { file: 'icons/grabpay.png', size: square, tone: 'navy', lines: ['Grab', 'Pay'], fontSize: 36 },
  { file: 'icons/tng.png', size: square, tone: 'cream', lines: ['Touch', '’n Go'], fontSize: 34 },
  { file: 'icons/alipay.png', size: square, tone: 'sun', lines: ['Alipay'], fontSize: 34 },
  { file: 'icons/payment_visa.png', size: smallSquare, tone: 'pale', lines: ['Visa'], fontSize: 34 },
  { file: 'icons/payment_mastercard.png', size: smallSquare, tone: 'sky', lines: ['Master', 'card'], fontSize: 27 },
  { file: 'icons/payment_amex.png', size: smallSquare, tone: 'sun', lines: ['Amex'], fontSize: 31 },
  { file: 'icons/payment_tng.png', size: smallSquare, tone: 'cream', lines: ['Touch', '’n Go'], fontSize: 28 },
  { file: 'icons/payment_paypal.png', size: oblong, tone: 'slate', lines: ['PayPal'], fontSize: 42 },
  { file: 'icons/payment_grabpay.png', size: oblong, tone: 'navy', lines: ['GrabPay'], fontSize: 42 },
  { file: 'icons/payment_boost.png', size: oblong, tone: 'blue', lines: ['Boost'], fontSize: 42 },
  { file: 'icons/goget_logo.png', size: [123, 69], tone: 'navy', lines: ['Go Get'], fontSize: 28 },
  { file: 'icons/easyparcel_logo.png', size: [243, 60], tone: 'navy', lines: ['EasyParcel'], fontSize: 34 },
];

/**
 * `map` also hands the index and the whole array to `tile`, which takes one parameter and ignores
 * them. A second parameter added to `tile` would receive the index, so the call would then need a
 * wrapper.
 */
export const tiles = [
  ...addOns.map(([name, letters, tone]) =>
    tile({ file: `addon/addon_${name}`, size: square, tone, lines: [letters], fontSize: 58 }),
  ),
  centredPicture(
    'addon/addon_default.png',
    square,
    300,
    ground(blue.base),
    place({ x: -22, y: 22 }, puzzlePiece(white)),
  ),
  centredPicture('roam_like_home_offer.png', square, 200, ground(sky.base), place({ turn: -45 }, plane(ink.base))),
  ...companies.map(tile),
];
