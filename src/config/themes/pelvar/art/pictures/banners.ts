/*
 * Draws three promotional banners on one common ground and a wider travel scene. `banner` paints
 * the sea, a wave and two pale circles, then puts the subject over the circles, with its origin at
 * (180, 118) in a picture of 750 by 236 units. Subjects are therefore drawn around zero and must
 * stay well left of x 195 to keep out of the right half.
 */
import { phone } from '../shapes/devices';
import { cloud, palm, plane, skyline } from '../shapes/outdoors';
import { spark, star } from '../shapes/signs';
import { gift, lightning, puzzlePiece } from '../shapes/things';
import { type Art, box, dashed, disc, faded, line, place, shape, widePicture } from '../svg';
import { blue, gradient, ink, sky, sun, white } from '../tones';

/** The right half stays plain, as white text lies on it. */
const banner = (file: string, ...subject: Art[]) =>
  widePicture(
    `banner/${file}`,
    [1125, 354],
    box([0, 0, 750, 236], 0, gradient('deepSea')),
    faded(0.3, shape('M0 200C130 160 260 190 390 208S640 200 750 150V236H0Z', ink.base)),
    faded(0.25, disc(180, 128, 172, blue.light)),
    faded(0.45, disc(180, 128, 118, blue.light)),
    place({ x: 180, y: 118 }, ...subject),
  );

/**
 * Painted from the horizon forwards. The sun reaches down to 258 and the sea begins at 222, so the
 * sea hides its lowest 36 units. The sky ends at 240, below the sea's upper edge, so no gap can
 * open between them.
 */
const destination = widePicture(
  'destination.png',
  [1000, 408],
  box([0, 0, 750, 240], 0, gradient('daylight')),
  disc(318, 196, 62, sun.base),
  cloud(236, 92, 0.52),
  cloud(690, 76, 0.42),
  place({ x: 640, y: 226, scale: 0.62, mirrored: true }, skyline(sky.base)),
  place({ x: 560, y: 230, scale: 0.76 }, skyline(blue.base)),
  box([0, 222, 750, 90], 0, gradient('shallows')),
  shape('M0 280C140 250 260 290 400 272S640 246 750 268V306H0Z', blue.light),
  faded(0.7, line('M292 238H348M310 252H366M470 244H520M640 238H690', white, 5)),
  shape('M0 222C70 206 190 232 268 306H0Z', sun.light),
  place({ x: 154, y: 268, scale: 0.56, turn: 12 }, palm()),
  place({ x: 82, y: 262, scale: 0.86 }, palm()),
  dashed(2, 14, line('M262 132Q340 126 392 92', white, 6)),
  place({ x: 432, y: 68, turn: -28, scale: 0.6 }, plane(ink.base)),
);

/**
 * The two puzzle pieces share one placement, so they keep fitting together when it is turned or
 * scaled: their distance of 132 becomes about 90 at a scale of 0.68.
 */
export const banners = [
  banner(
    'powerpass.png',
    place({ x: -22, y: 36, turn: -10, scale: 0.56 }, phone('', sky.base)),
    place({ x: 34, y: 4, turn: 6, scale: 0.82 }, lightning()),
    spark(-124, -48, 0.6, white),
    spark(122, 46, 0.5, sun.base),
  ),
  banner(
    'reward.png',
    place({ y: 16, turn: -6, scale: 0.68 }, gift('white')),
    place({ x: 118, y: -42, turn: 14, scale: 0.9 }, star(sun.base)),
    place({ x: -118, y: 30, turn: -14, scale: 0.7 }, star(sun.base)),
    spark(-104, -58, 0.5, white),
  ),
  banner(
    'addon.png',
    place({ x: -58, y: 26, turn: -10, scale: 0.68 }, puzzlePiece(white), place({ x: 132 }, puzzlePiece(sun.base))),
    spark(-116, -56, 0.6, sun.base),
    spark(120, 62, 0.5, white),
  ),
  destination,
];
