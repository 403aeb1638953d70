/*
 * Draws clouds, a plane, a palm and a city skyline. Apart from the plane, which is centred, the
 * drawings stand on the origin, so a scene can place them by the ground they rest on.
 */
import { box, disc, faded, group, line, place, shape, softShape } from '../svg';
import { green, skin, white } from '../tones';

/** 190 across, resting on the origin. */
export const cloud = (x: number, y: number, scale = 1) =>
  place({ x, y, scale }, box([-95, -44, 190, 44], 22, white), disc(-26, -48, 40, white), disc(30, -40, 30, white));

/** 130 × 120, seen from above, heading right. */
export const plane = (color: string) =>
  group(
    line('M-48 0H54', color, 20),
    softShape('M22 0L-14-54H-24L-10 0L-24 54H-14Z', color, 4),
    softShape('M-40 0L-56-22H-61L-55 0L-61 22H-56Z', color, 3),
  );

/** 250 high, growing from the origin. */
export function palm() {
  // A leaf that starts at the origin and points right. Positive turns lower its tip and negative
  // ones raise it.
  const frond = (turn: number, color: string) =>
    place({ turn }, shape('M0 0C24-40 84-36 108 14C72-6 36-8 0 0Z', color));
  // Half of the crown. The light leaf comes last so that it lies over the two darker ones; the
  // mirrored copy supplies the other half.
  const side = group(frond(28, '#0C9858'), frond(-46, '#0C9858'), frond(-8, green));
  return group(
    shape('M-13 0Q-16-110 16-190H30Q8-110 13 0Z', skin.deep),
    place(
      { x: 23, y: -190, turn: 8 },
      side,
      place({ mirrored: true }, side),
      disc(-9, 8, 10, skin.base),
      disc(9, 10, 10, skin.base),
    ),
  );
}

/**
 * `x` is the left edge and `height` counts upwards from the origin. The gap between -40 and 34
 * leaves room for the tower. Window rows start 14 in from the left, 20 and 42 below the roof, so a
 * house must be wider than 28; one of width 52 gets rows 24 long.
 */
const houses = [
  { x: -190, width: 52, height: 70 },
  { x: -132, width: 46, height: 122 },
  { x: -80, width: 40, height: 88 },
  { x: 34, width: 52, height: 138 },
  { x: 92, width: 44, height: 96 },
  { x: 142, width: 50, height: 60 },
];

/** 380 × 240, standing on the origin. */
export const skyline = (color: string) =>
  group(
    ...houses.map(({ x, width, height }) => box([x, -height, width, height + 30], 8, color)),
    softShape('M-30 30V-140H-22V-172H-12L-3-200L6-172H16V-140H24V30Z', color, 3),
    line('M-3-196V-230', color, 6),
    faded(
      0.5,
      line('M-14-120H8M-14-96H8M-14-72H8M-14-48H8', white, 8),
      ...houses.map(({ x, width, height }) =>
        line(`M${x + 14} ${20 - height}h${width - 28}m0 22h${28 - width}`, white, 8),
      ),
    ),
  );
