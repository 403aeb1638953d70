/*
 * Draws larger objects for the pictures, from parcels and gifts to a scooter and a rocking horse.
 * Each function returns an SVG string in its own coordinates, and the caller places and scales it.
 * Depth comes from the order of the parts, so moving a line can bring a hidden join to the front.
 * Symmetrical objects draw one half and mirror it, and some objects contain others: the scooter
 * carries a parcel and the rocking horse wears a bow.
 */
import {
  arc,
  type Art,
  box,
  clipped,
  dashed,
  disc,
  faded,
  group,
  line,
  ovalPath,
  place,
  shape,
  softShape,
} from '../svg';
import { blue, coral, gradient, ink, skin, sky, sun, white } from '../tones';
import { star, tick } from './signs';

const cardboard = { lit: skin.light, front: '#E5B184', side: skin.base };

/**
 * The base of both the closed and the open parcel. `print` is clipped to the body and covers the
 * side panel, while the label is added afterwards and so stays on top of any print. Without print,
 * only the body, side and label remain, which lets `openParcel` lay its own flaps over the top
 * edge.
 */
function carton(...print: Art[]): Art {
  // Also the clipping outline, so square-edged parts such as the side panel follow the rounded
  // corners.
  const body = box([-140, -100, 280, 200], 20, cardboard.front);
  return group(
    body,
    clipped(body, box([76, -100, 64, 200], 0, cardboard.side), ...print),
    box([-114, 22, 92, 54], 10, white),
    line('M-98 40H-38M-98 58H-62', ink.base, 8),
  );
}

/** 280 × 200. */
export const parcel = () =>
  carton(
    box([-140, -100, 216, 44], 0, cardboard.lit),
    box([76, -100, 64, 44], 0, cardboard.front),
    shape('M-58-100H-6V-8L-32-24L-58-8Z', blue.base),
  );

/** The parcel with its flaps up and `content` standing in it. */
export const openParcel = (content: Art) =>
  group(
    box([-128, -122, 256, 60], 10, skin.deep),
    content,
    carton(),
    softShape('M-132-96H70L44-40H-166Z', cardboard.lit, 8),
    softShape('M84-96H134L176-48H122Z', cardboard.front, 8),
  );

/** 220 × 250; its foot is at 110. */
export function gift(paper: 'blue' | 'white' = 'blue'): Art {
  // The paper sets the box, its lid and the strip of shade under the lid. The ribbon is yellow on
  // both papers.
  const [body, lid, shade] = paper === 'blue' ? [blue.base, blue.light, blue.deep] : [sky.light, white, sky.base];
  // The second part of the path is a hole, because `shape` fills by the even-odd rule. The loop
  // ends at x 0, where its mirrored copy meets it.
  const loop = shape(
    'M0-72C-14-128-78-148-80-106C-81-78-40-72 0-72ZM-20-84C-42-86-58-92-57-104C-54-118-32-108-20-84Z',
    sun.deep,
  );
  // The loops come first so that the lid, whose top is at -74, hides their ends at -72. The shade
  // runs from -40 to -8 and the lid covers it down to -22, so a strip 14 high shows beneath the
  // lid. The ribbon is drawn again over each layer to look continuous.
  return group(
    loop,
    place({ mirrored: true }, loop),
    box([-96, -40, 192, 150], 18, body),
    box([-96, -40, 192, 32], 0, shade),
    box([-20, -40, 40, 150], 0, sun.base),
    box([-20, -40, 40, 32], 0, sun.deep),
    box([-110, -74, 220, 52], 14, lid),
    box([-24, -74, 48, 52], 0, sun.base),
  );
}

/** A bow with two tails, 150 across, knotted at the origin. */
export function bow(color: string, knot: string): Art {
  // One loop over one tail, both on the left. The tail takes the knot's colour so that it stands
  // apart from the loop.
  const half = group(
    softShape('M-4 6L-36 58L-24 54L-16 66Z', knot, 6),
    shape('M0 0C-26-46-76-52-76-8C-76 30-28 22 0 0Z', color),
  );
  // The knot comes last to cover the place where the two halves meet.
  return group(half, place({ mirrored: true }, half), box([-16, -17, 32, 32], 12, knot));
}

/** 120 across. */
export const coin = () =>
  group(
    disc(4, 3, 59, '#DE9A0C'),
    disc(0, 0, 59, sun.base),
    disc(0, 0, 45, sun.deep),
    place({ scale: 1.1 }, star(white)),
  );

/** Coins seen from the side, 130 across, piled up from the origin. */
export const coinStack = (count: number) =>
  group(
    ...Array.from({ length: count }, (_, level) => {
      // Neighbouring coins differ in colour, starting with the darker one, so the edges in the
      // pile stay distinguishable.
      const edge = box([-65, -32, 130, 32], 13, level % 2 ? sun.base : sun.deep);
      const shine = faded(0.55, line('M-44-16H-18', white, 8));
      // Each coin is 32 high and sits exactly on the one below, with a sideways shift that repeats
      // after four. Level 5 has x 6 and y -160. A count of 0 gives an empty string.
      return place({ x: [0, 6, -4, 4][level % 4], y: -32 * level }, edge, shine);
    }),
  );

/** 240 × 330; its foot is at 150. */
export const padlock = () =>
  group(
    line('M-68-30V-96A68 68 0 0 1 68-96V-30', ink.base, 34),
    box([-120, -50, 240, 200], 40, gradient('sun')),
    disc(0, 30, 26, ink.base),
    line('M0 40V88', ink.base, 22),
  );

/** 130 × 150. */
export function shield(): Art {
  // Drawn twice with different growth: 14 in white below and 3 in dark on top, which leaves a
  // white border 11 wide. Changing one radius changes the border.
  const outline = 'M0-62Q26-44 54-44V4C54 38 26 58 0 68C-26 58-54 38-54 4V-44Q-26-44 0-62Z';
  return group(
    softShape(outline, white, 14),
    softShape(outline, ink.base, 3),
    place({ y: 2, scale: 1.2 }, tick(sun.base)),
  );
}

/** The glass is 170 across; the handle points to the lower right. */
export const magnifier = () =>
  group(
    line('M58 58L84 84', ink.base, 22),
    line('M88 88L136 136', ink.base, 36),
    faded(0.6, disc(0, 0, 76, white)),
    line(ovalPath(76), sun.deep, 20),
    line(arc(48, -80, -20), white, 11),
  );

/** 290 × 440; its wheels end at 220. */
export const suitcase = () =>
  group(
    line('M-48-110V-200M48-110V-200', ink.light, 14),
    line('M-52-204H52', ink.base, 28),
    ...[-84, 84].map(x => group(disc(x, 196, 24, ink.base), disc(x, 198, 8, white))),
    box([-140, -126, 280, 312], 46, gradient('blue')),
    faded(0.45, line('M-76-66V126M0-66V126M76-66V126', blue.deep, 16)),
  );

/** 300 × 180. */
export const voucher = () =>
  group(
    shape(
      'M-126-90H126Q150-90 150-66V-28A28 28 0 0 0 150 28V66Q150 90 126 90H-126Q-150 90-150 66V28A28 28 0 0 0-150-28V-66Q-150-90-126-90Z',
      gradient('blue'),
    ),
    dashed(14, 24, line('M72-64V70', white, 11)),
    place({ x: -28, scale: 2.1 }, star(sun.base)),
  );

/** 130 × 130 without its two knobs. */
export const puzzlePiece = (fill: string) =>
  softShape(
    'M-60-60H-8V-76A17 17 0 1 1 8-76V-60H60V-8H76A17 17 0 1 1 76 8H60V60H16A27 27 0 1 0-16 60H-60V16A27 27 0 1 0-60-16Z',
    fill,
    5,
  );

/**
 * The path runs from -56 to 56 and from -100 to 100. Growing it by 8 rounds the tips and makes the
 * bolt 128 × 216. The fill also colours the stroke that does the growing.
 */
export const lightning = (fill = gradient('sun')) => softShape('M26-100L-56 16H-6L-26 100L56-22H6Z', fill, 8);

/** 170 × 150, its tip at the lower left. */
export const speechBubble = (fill: string, content: Art) =>
  group(box([-85, -60, 170, 120], 40, fill), softShape('M-48 50L-56 86L-8 54Z', fill, 5), content);

/** Hangs on a string; the balloon itself is 76 × 96. */
export const balloon = (color: string) =>
  group(
    faded(0.6, line('M0 52C-12 76 12 92 0 122', white, 3)),
    softShape('M0 44L-6 55H6Z', color, 2),
    shape('M0-48C52-48 48 30 0 48C-48 30-52-48 0-48Z', color),
    faded(0.55, line('M-23-12Q-22-28-9-33', white, 7)),
  );

/** 370 × 280, heading right, with a parcel on its rack; its wheels end at 128. */
export const scooter = () =>
  group(
    ...[-100, 122].map(x => group(disc(x, 84, 44, ink.base), disc(x, 84, 18, white))),
    place({ x: -104, y: -84, scale: 0.56 }, parcel()),
    line('M-172-24H-60', ink.base, 12),
    line('M-30 62H36Q92 62 90 4L74-92', blue.base, 32),
    shape('M-172 78C-172 14-138-18-84-18H-18Q6-18 0 8Q-10 46 22 50V78Z', gradient('blue')),
    shape('M66 78A58 58 0 0 1 180 68Q180 78 168 78Z', blue.light),
    box([-24, -42, 50, 28], 14, ink.base),
    line('M72-108L30-116', ink.base, 18),
    disc(82, -104, 25, blue.light),
    disc(96, -104, 15, sun.base),
  );

/** 400 × 400. */
export const rockingHorse = () =>
  group(
    line('M-92-12C-150-34-150 24-166 54', blue.base, 32),
    line('M-40 40L-58 158M34 40L52 158', sun.deep, 28),
    line('M-70 30L-108 146M62 30L102 146', sun.base, 32),
    line('M-182 118Q0 218 182 118', blue.base, 26),
    line('M76-166C30-162 8-110 4-48', blue.base, 40),
    softShape('M70-160L78-200L100-162Z', sun.deep, 6),
    box([-108, -42, 208, 108], 54, sun.base),
    shape('M10-30C20-100 40-168 88-168C120-168 140-140 172-108C190-86 166-54 138-64L100-78V14H10Z', sun.base),
    shape('M-56-46H12V-8A34 34 0 0 1-56-8Z', blue.base),
    line('M-62-44H14', ink.base, 16),
    disc(110, -128, 8, ink.base),
    disc(160, -96, 5, sun.deep),
    line('M134-84Q144-76 154-78', ink.base, 5),
    line('M24-58Q56-34 96-36', coral, 13),
    place({ x: 98, y: -34, scale: 0.56, turn: -8 }, bow(coral, '#E8663A')),
  );
