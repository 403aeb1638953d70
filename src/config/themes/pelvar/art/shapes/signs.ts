/*
 * Draws simple signs such as ticks, arrows and stars, and the round badges that carry some of
 * them. Many signs default to white because they are meant to lie on a coloured ground. They are
 * centred on the origin, so a badge can lay one over its discs without moving it.
 */
import { arc, type Art, box, disc, faded, group, line, oval, place, polar, shape, softShape } from '../svg';
import { blue, green, ink, red, sun, white } from '../tones';

// Signs fit into 60 × 60 around the origin.
export const tick = (color = white) => line('M-19 1l14 14l25-28', color, 9);
export const cross = (color = white) => line('M-15-15L15 15M15-15L-15 15', color, 9);
export const plus = (color = white) => line('M-19 0H19M0-19V19', color, 9);
export const pause = (color = white) => line('M-11-16V16M11-16V16', color, 12);
export const play = (color = white) => softShape('M-10-17L19 0L-10 17Z', color, 4);
const clockHands = (color = white) => line('M-1-22V2L15 13', color, 9);
export const arrow = (color = white) => line('M-20 0H20M4-17L21 0L4 17', color, 9);

export const question = (color = white) =>
  group(line('M-13-13C-13-30 14-30 14-13C14-3 0-3 0 8', color, 9), disc(0, 24, 5.5, color));

export const person = (color = white) =>
  group(disc(0, -13, 13, color), softShape('M-21 24C-21 3 21 3 21 24Z', color, 3));

export const handset = (color = white) =>
  softShape('M-21-17L-13-22L-6-10L-12-3Q-7 7 3 12L10 6L22 13L17 21C2 27-27-2-21-17Z', color, 3);

export const dataArrows = (color = white) => line('M-12 19V-19M-23-8L-12-20L-1-8M12-19V19M1 8L12 20L23 8', color, 7);

/**
 * The tail has the bubble's colour and overlaps its lower edge, so the two merge into one shape.
 */
export const message = (color: string, dots: string) =>
  group(
    box([-27, -22, 54, 38], 12, color),
    softShape('M-14 12V25L0 12Z', color, 2),
    ...[-13, 0, 13].map(x => disc(x, -3, 4, dots)),
  );

export function star(color: string): Art {
  // Ten points, 36 degrees apart, alternate between the tips at 25 and the notches at 12.5. Index
  // 0 is the tip at the top, `0.00 -25.00`; index 1 is the notch `7.35 -10.11`.
  const points = Array.from({ length: 10 }, (_, index) => polar(index % 2 ? 12.5 : 25, index * 36));
  return place({ y: 1 }, softShape(`M${points.join('L')}Z`, color, 4));
}

export const moon = (color = sun.base) => softShape('M-4-25A25 25 0 1 0 25 5A21 21 0 0 1-4-25Z', color, 2);

/**
 * One upright ray is repeated in turns of 45 degrees about the origin. It starts at 24, clear of
 * the disc's radius of 16.
 */
export const sunshine = () =>
  group(
    disc(0, 0, 16, sun.base),
    ...Array.from({ length: 8 }, (_, ray) => place({ turn: ray * 45 }, line('M0-24V-30', sun.deep, 5.5))),
  );

/** Arcs that spread upwards from the origin. */
export const waves = (radii: number[], color: string, width: number) =>
  group(...radii.map(radius => line(arc(radius, -42, 42), color, width)));

/** 112 across. */
export const badge = (color: string, sign: Art) => group(disc(0, 0, 56, white), disc(0, 0, 46, color), sign);

/**
 * Built while the module loads, so the signs and `badge` must be declared above: a `const` cannot
 * be used before its declaration has run.
 */
export const badges = {
  done: badge(green, tick()),
  failed: badge(red, cross()),
  waiting: badge(blue.base, clockHands()),
  add: badge(blue.base, plus()),
};

export const spark = (x: number, y: number, scale = 1, color = sun.deep) =>
  place({ x, y, scale }, shape('M0-26Q5-5 26 0Q5 5 0 26Q-5 5-26 0Q-5-5 0-26Z', color));

/**
 * The oval is centred on `y`, so half of its height of 28 lies above the ground line and half
 * below.
 */
export const shadow = (x: number, y: number, halfWidth: number) => faded(0.14, oval(x, y, [halfWidth, 14], ink.base));
