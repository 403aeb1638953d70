// The pictures of the news, twice as wide as high. The app's lists may cut off the sides, so keep the subject in the
// middle.
import {
  box,
  canvas,
  cloud,
  disc,
  doneBadge,
  fill,
  letters,
  man,
  phone,
  put,
  shadow,
  spark,
  stroke,
  tone,
  woman,
} from './shapes';

/**
 * Later layers are painted over earlier ones, so the order of the arguments decides what lies in
 * front. `ground` is the id of a paint that the picture refers to by `url(#…)`.
 */
const scene = (ground: string, ...layers: string[]) =>
  canvas(1000, 500, fill(`url(#${ground})`, 'M0 0H1000V500H0Z'), ...layers);

/**
 * T mirrors the control point before it, which keeps the ridge smooth where the two curves meet at
 * x 520. The shape closes along the lower edge of the picture.
 */
const hill = (colour: string) => fill(colour, 'M0 430Q250 370 520 420T1000 400V500H0Z');

/**
 * Boxes lie around their centre, hence the halves of the height. A tower of 190 has its centre at
 * 415, its top at 320 and its windows at 354, 394 and 434. Below a height of about 134 the lowest
 * windows would leave the picture.
 */
function tower(x: number, width: number, height: number) {
  const windows = [0, 1, 2].flatMap(row =>
    [-1, 1].map(side =>
      put({ x: side * width * 0.2, y: 34 + row * 40 - height / 2, opacity: 0.5 }, box(tone.sky, 16, 20, 4)),
    ),
  );
  // The foot lies at 510, ten below the edge, so the rounded lower corners hardly show.
  return put({ x, y: 510 - height / 2 }, box(tone.blueDeep, width, height, 12), ...windows);
}

/**
 * Three pairs of arcs that fade outwards, with opacities 1, 0.67 and 0.34. Each arc spans 0.5
 * radians above and below the middle; radius 170 gives the ends x 149 and y 81. The phone's rim
 * reaches only 123 * 0.9 = 111 to the side, so the arcs stay clear of it.
 */
const signal = [170, 230, 290].map((radius, index) => {
  const [x, y] = [radius * Math.cos(0.5), radius * Math.sin(0.5)];
  // The left arc has the opposite sweep flag, because it also runs from top to bottom but must
  // bulge the other way.
  const arcs = `M${x} ${-y}A${radius} ${radius} 0 0 1 ${x} ${y}M${-x} ${-y}A${radius} ${radius} 0 0 0 ${-x} ${y}`;
  return put({ opacity: 1 - index * 0.33 }, stroke(tone.sky, 20, arcs));
});

const fiveG = scene(
  'night',
  put({ opacity: 0.06 }, disc(tone.white, 260, 880, 40), disc(tone.white, 180, 60, 80)),
  tower(60, 90, 190),
  tower(160, 84, 140),
  tower(850, 84, 150),
  tower(946, 88, 220),
  put({ x: 500, y: 240 }, ...signal),
  put(
    { x: 500, y: 250, scale: 0.9 },
    box(tone.skyLight, 246, 456, 46),
    phone(disc('url(#sun)', 80), letters(tone.ink, 76, '5G')),
  ),
  spark(140, 130, 1, tone.sun),
  spark(868, 104, 1.2, tone.sun),
  spark(912, 176, 0.6, tone.white),
);

/**
 * The body reaches from -40 to 80 and the lid from -66 to -22, so the lid overlaps it and leaves
 * no gap. The bow sits on the lid's upper edge at -66.
 */
const gift = [
  put({ y: 20 }, box(tone.white, 150, 120, 16), box(tone.sun, 30, 120, 0)),
  put({ y: -44 }, box(tone.coral, 174, 44, 14), box(tone.sun, 30, 44, 0)),
  fill(tone.sunDeep, 'M0-66C-16-122-76-116-62-82C-56-68-26-66 0-66C26-66 56-68 62-82C76-116 16-122 0-66Z'),
].join('');

/**
 * The tail starts at 44, inside the bubble that ends at 48, so no seam shows.
 */
const heartBubble =
  box(tone.white, 120, 96, 32) +
  fill(tone.white, 'M-16 44H16L0 68Z') +
  fill(tone.coral, 'M0 28C-46-2-30-36-10-26Q-3-22 0-14Q3-22 10-26C30-36 46-2 0 28Z');

/**
 * The gift and the heart stand at x 500 and come after the two people, so they stay in front and
 * in the middle when the sides are cut off.
 */
const friends = scene(
  'pale',
  cloud(120, 130, 0.9),
  cloud(890, 180, 0.75),
  hill(tone.sky),
  put({ x: 170, y: 104, scale: 1.1 }, woman),
  put({ x: 544, y: 104, scale: 1.1 }, man),
  put({ x: 500, y: 422 }, gift),
  put({ x: 500, y: 124 }, heartBubble),
  spark(116, 290),
  spark(880, 310, 0.8),
  spark(612, 66, 0.6),
);

/**
 * The order gives depth: the first wing and the tail fin are painted before the body and lie
 * behind it, while the last wing covers it.
 */
const plane = [
  fill(tone.blueDeep, 'M30-16L-44-104Q-50-110-60-110H-76L-40-16Z'),
  fill(tone.blue, 'M-112-20L-158-80Q-163-86-172-86H-188L-170-6Z'),
  fill(tone.white, 'M-176-26H120Q176-26 196 6Q204 32 160 32H-110Q-160 32-176-26Z'),
  fill(tone.ink, 'M140-14Q166-10 178 4H140Z'),
  ...[-70, -30, 10, 50, 90].map(x => disc(tone.skyDeep, 9, x, -4)),
  fill('url(#blue)', 'M44 14L-44 116Q-50 122-60 122H-82L-36 14Z'),
].join('');

/**
 * Grows from the origin to the right, so that `palm` can turn it around the point where it joins
 * the trunk.
 */
const frond = fill(tone.green, 'M0 0Q50-56 124-6Q60-16 0 0Z');
/**
 * Each of the three angles gives a frond and its mirror image, six in all. The trunk ends 190
 * below the crown; with the crown at 264 in `roaming`, its foot stands at 454, on the sand.
 */
const palm =
  stroke(tone.skinDeep, 18, 'M-24 190Q-26 80 0 0') +
  [-50, -8, 36].map(turn => `${put({ turn }, frond)}<g transform="scale(-1 1)">${put({ turn }, frond)}</g>`).join('') +
  disc(tone.skinDeep, 12, -8, 10) +
  disc(tone.skinDeep, 12, 12, 12);

/**
 * The handle and the wheels come first, so the case hides their inner ends. It reaches from -62 to
 * 62, and the wheels stick out 14 below.
 */
const suitcase =
  stroke(tone.ink, 10, 'M-22-56V-88H22V-56') +
  disc(tone.ink, 10, -28, 66) +
  disc(tone.ink, 10, 28, 66) +
  box(tone.coral, 100, 124, 20) +
  put({ opacity: 0.5 }, stroke(tone.white, 8, 'M-22-34V34M22-34V34'));

/**
 * Calls `canvas` directly because its ground is a plain tone, whereas `scene` expects the id of a
 * paint.
 */
const roaming = canvas(
  1000,
  500,
  fill(tone.sky, 'M0 0H1000V500H0Z'),
  put({ opacity: 0.4 }, disc(tone.white, 76, 890, 92)),
  disc('url(#sun)', 50, 890, 92),
  cloud(130, 110),
  cloud(540, 330, 0.6),
  fill('url(#blue)', 'M0 400Q125 376 250 400T500 400T750 400T1000 400V500H0Z'),
  fill(tone.sunLight, 'M520 500Q620 392 800 392T1000 420V500Z'),
  put({ x: 836, y: 264 }, palm),
  put({ x: 706, y: 386, scale: 0.8 }, suitcase),
  `<g stroke-dasharray="2 26">${stroke(tone.white, 10, 'M40 340Q170 330 270 250')}</g>`,
  put({ x: 470, y: 186, turn: -12 }, plane),
  stroke(tone.sky, 8, 'M120 452h70M260 470h50M370 446h70'),
);

/**
 * The body's upper edge is at -30, so it covers the ends of the shackle at -20.
 */
const padlock =
  stroke(tone.skyLight, 20, 'M-38-20V-50A38 38 0 0 1 38-50V-20') +
  put({ y: 26 }, box('url(#sun)', 136, 112, 24)) +
  disc(tone.ink, 15, 0, 16) +
  stroke(tone.ink, 12, 'M0 20V48');

/**
 * The four dots are 48 apart and lie evenly around the middle.
 */
const hiddenCode = box(tone.white, 240, 88, 30) + [-72, -24, 24, 72].map(x => disc(tone.ink, 13, x)).join('');

const safety = scene(
  'pale',
  put({ opacity: 0.7 }, disc(tone.white, 230, 500, 250)),
  cloud(130, 370, 0.8),
  cloud(880, 120, 0.8),
  shadow(500, 452, 130),
  put({ x: 500, y: 250, scale: 0.9 }, phone(put({ y: 6 }, padlock))),
  put({ x: 306, y: 160, turn: -6 }, put({ y: 8 }, box(tone.sky, 240, 88, 30)), hiddenCode),
  put({ x: 612, y: 386 }, doneBadge),
  spark(716, 190),
  spark(764, 256, 0.6),
  spark(286, 330, 0.8),
);

/**
 * The corners bend outwards with sweep flag 1, the notches in the short sides inwards with flag 0.
 * The ticket is drawn level around the origin, so that `voucher` can tilt it as a whole.
 */
const ticket = [
  fill(
    'url(#blue)',
    'M-230-130H230A30 30 0 0 1 260-100V-34A34 34 0 0 0 260 34V100A30 30 0 0 1 230 130H-230A30 30 0 0 1-260 100V34A34 34 0 0 0-260-34V-100A30 30 0 0 1-230-130Z',
  ),
  `<g stroke-dasharray="12 26">${stroke(tone.white, 8, 'M110-100V104')}</g>`,
  put(
    { x: -64 },
    disc('url(#sun)', 84),
    stroke(tone.ink, 14, 'M-32 34L32-34'),
    disc(tone.ink, 15, -28, -26),
    disc(tone.ink, 15, 28, 26),
  ),
  spark(170, 0, 1.1, tone.white),
].join('');

const voucher = scene(
  'warm',
  put({ opacity: 0.5 }, disc(tone.white, 240, 500, 250)),
  shadow(500, 440, 200),
  put({ x: 500, y: 240, turn: -7 }, ticket),
  spark(160, 130, 1.2),
  spark(846, 350),
  spark(826, 100, 0.7),
  disc(tone.coral, 10, 176, 370),
);

/** The photo of a sample ticket. */
export const parcel = canvas(
  400,
  520,
  fill('url(#pale)', 'M0 0H400V520H0Z'),
  shadow(200, 366, 150),
  put({ x: 200, y: 260, turn: -4 }, box(tone.skin, 260, 200, 14), put({ y: -60 }, box(tone.skinLight, 48, 80, 4))),
  put({ x: 256, y: 310, turn: -4 }, box(tone.white, 96, 48, 6), stroke(tone.ink, 6, 'M-32-8H32M-32 8H10')),
);

/**
 * The keys are file names. `parcel` is exported separately and is higher than wide, unlike these.
 */
export const contentPictures = {
  '5g.png': fiveG,
  'friends.png': friends,
  'roaming.png': roaming,
  'safety.png': safety,
  'voucher.png': voucher,
};
