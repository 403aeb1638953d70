/*
 * Builds the header backgrounds, the birthday balloons and a pattern of rings. `header` works out
 * each header from a height, a curve and a set of tones: first the rim, then slightly smaller
 * water with waves and circles clipped to it, then the decoration on top, unclipped. Day and dark
 * versions of one size share their measures, so their edges coincide when one replaces the other.
 */
import { spark } from '../shapes/signs';
import { balloon } from '../shapes/things';
import {
  arc,
  type Art,
  box,
  centredPicture,
  clipped,
  disc,
  faded,
  group,
  line,
  place,
  shape,
  widePicture,
} from '../svg';
import { blue, coral, gradient, night, sky, sun, white } from '../tones';

// White text lies on the headers, so nothing above the rim may be lighter than `glow`.
const day = { ground: gradient('deepSea'), glow: blue.base, rim: sky.base };
const dark = { ground: gradient('night'), glow: night.light, rim: '#2F5A84' };

interface Header {
  /** In pixels; the width is 1125. */
  readonly height: number;
  /** How much higher the lower edge lies at the sides than in the middle, in units. */
  readonly curve: number;
  /**
   * The type follows `day`, so a tone added there must be added to `dark` too before the dark
   * headers compile.
   */
  readonly tones: typeof day;
}

/** Draws only waves and circles, as wide windows stretch a header. */
function header(file: string, { height, curve, tones }: Header, ...decoration: Art[]) {
  // The width of 1125 pixels holds 750 units, so 1.5 pixels make one unit: a height of 900 gives
  // 600.
  const bottom = height / 1.5;
  const side = bottom - curve;
  // A quadratic curve passes halfway between its control point and the middle of its ends. With a
  // bottom of 600 and a curve of 44, the sides are at 556 and the control point at 644, so the
  // lowest point is 600, just at the picture's edge.
  const outline = shape(`M0 0H750V${side}Q375 ${bottom + curve} 0 ${side}Z`, tones.rim);
  // Ends 22 units above the rim at the right but 4 at the left, which makes the rim a band of
  // uneven width.
  const water = shape(`M0 0H750V${side - 22}Q400 ${bottom + curve - 10} 0 ${side - 4}Z`, tones.ground);
  // The circles are capped in tall headers and shrink in low ones: a bottom of 600 gives a radius
  // of 330 instead of 372, and 320 gives 198.4. The waves reach 300 units below the sides, so they
  // need the clip.
  return widePicture(
    file,
    [1125, height],
    outline,
    clipped(
      water,
      box([0, 0, 750, bottom], 0, tones.ground),
      faded(0.5, disc(680, 30, Math.min(330, bottom * 0.62), tones.glow)),
      disc(700, 10, Math.min(200, bottom * 0.38), tones.glow),
      place(
        { y: side - 100 },
        faded(0.35, shape('M0-10C140-50 260 10 390 44S640 50 750-30V400H0Z', tones.glow)),
        faded(0.6, shape('M0 60C140 110 270 110 400 80S640 10 750 30V400H0Z', tones.glow)),
      ),
    ),
    ...decoration,
  );
}

const confetti = [
  { x: 44, y: 16, turn: 30, color: sun.base },
  { x: 132, y: 22, turn: -40, color: sky.base },
  { x: 222, y: 14, turn: 70, color: coral },
  { x: 310, y: 24, turn: 15, color: white },
  { x: 396, y: 14, turn: -55, color: sun.base },
  { x: 474, y: 28, turn: 40, color: sky.base },
  { x: 560, y: 18, turn: -20, color: coral },
  { x: 648, y: 16, turn: 60, color: white },
  { x: 730, y: 26, turn: -35, color: sun.base },
];

const party = group(...confetti.map(({ color, ...placement }) => place(placement, line('M-6 0H6', color, 8))));

// The balloons are a separate picture, as they must not be stretched with the header.
const balloons = centredPicture(
  'birthday-balloons.png',
  [420, 360],
  210,
  place({ x: -33, y: -14, turn: -14, scale: 0.72 }, balloon(sky.base)),
  place({ x: 67, y: -10, turn: 12, scale: 0.68 }, balloon(coral)),
  place({ x: 17, y: -38, scale: 0.9 }, balloon(sun.base)),
  spark(-85, -70, 0.45, sun.light),
  spark(81, -80, 0.35, white),
);

const dashboard = { height: 900, curve: 44 };
const rounded = { height: 1140, curve: 96 };
const low = { height: 480, curve: 40 };

/**
 * In the last picture the rings are centred on the lower right corner, (750, 600), so a quarter of
 * them shows. Their radii are 220, 350 and 480, and their opacities 0.85, 0.58 and 0.31.
 */
export const backgrounds = [
  header('bg-dash.png', { ...dashboard, tones: day }),
  header('bg_dash_dark.png', { ...dashboard, tones: dark }),
  header('bg_dash_bday.png', { ...dashboard, tones: day }, party),
  header('bg_dash_dark_bday.png', { ...dashboard, tones: dark }, party),
  balloons,
  header('bg-rounded.png', { ...rounded, tones: day }),
  header('bg-rounded-dark.png', { ...rounded, tones: dark }),
  header('bg-rounded-small.png', { ...low, tones: day }),
  header('bg-rounded-small-dark.png', { ...low, tones: dark }),
  header('bg-welcome.png', { height: 1350, curve: 80, tones: day }),
  header('bg-dash-short.png', { height: 750, curve: 50, tones: day }),
  widePicture(
    'bg-usage.png',
    [675, 540],
    place(
      { x: 750, y: 600 },
      disc(0, 0, 120, sky.deep),
      ...[0, 1, 2].map(ring => faded(0.85 - ring * 0.27, line(arc(220 + ring * 130, -100, 10), sky.deep, 66))),
    ),
  ),
];
