/*
 * Draws phones, SIM cards, chips and other cards as SVG strings around the origin, for pictures to
 * place and scale. Several shapes serve twice: they are painted, and they also clip what lies on
 * them. The SIM drawings share one outline and the contact plate is reused on the chip, so a
 * change to either shows in several drawings.
 */
import { type Art, box, clipped, dashed, disc, faded, group, line, place, shape } from '../svg';
import { blue, gradient, ink, mist, sky, sun, white } from '../tones';
import { person } from './signs';

/** 230 × 440. `shown` is cut to the screen, which is 206 × 416. */
export function phone(shown: Art = '', screenFill = gradient('blue')): Art {
  // Used both as the visible screen and as the clipping outline. `clipped` does not paint its
  // outline, so the screen must also be drawn by itself.
  const screen = box([-103, -208, 206, 416], 28, screenFill);
  return group(
    box([-115, -220, 230, 440], 38, ink.base),
    screen,
    clipped(screen, faded(0.1, disc(-95, -190, 170, white)), shown),
    box([-30, -194, 60, 12], 6, ink.base),
    faded(0.5, line('M-28 190H28', white, 8)),
  );
}

/** Two lines that stand for a text on a screen. */
export const caption = (y: number, color = white) =>
  group(line(`M-52 ${y}H52`, color, 14), faded(0.55, line(`M-32 ${y + 30}H32`, color, 14)));

/** 150 across; `value` runs from 0 to 1. */
export function slider(value: number, colors: { track: string; filled: string; knob: string }): Art {
  // The knob's centre runs from -68 to 68; 0.75 gives 34. The value is not clamped, so one above 1
  // would push the knob past the track.
  const knob = -68 + 136 * value;
  return group(
    line('M-68 0H68', colors.track, 14),
    line(`M-68 0H${knob}`, colors.filled, 14),
    disc(knob, 0, 17, colors.knob),
  );
}

/**
 * The cut corner is at the upper right. `missingSim` fits its dashes to the length of this path,
 * so a changed outline needs a new gap there.
 */
const simOutline =
  'M-56-110H24Q32-110 38-104L74-68Q80-62 80-54V86A24 24 0 0 1 56 110H-56A24 24 0 0 1-80 86V-86A24 24 0 0 1-56-110Z';

/** 92 × 92. */
function contacts(color: string): Art {
  // The lines run right to the plate's edge, where their round caps would stick out by 3. Clipping
  // to the plate cuts them off along its rounded border.
  const plate = box([-46, -46, 92, 92], 16, white);
  return group(
    plate,
    clipped(
      plate,
      line(
        'M-46-15H-15M-46 15H-15M15-15H46M15 15H46M0-46V-26M0 26V46M-15-17Q-15-26-6-26H6Q15-26 15-17V17Q15 26 6 26H-6Q-15 26-15 17Z',
        color,
        6,
      ),
    ),
  );
}

const simTones = {
  sun: { card: gradient('sun'), lines: sun.deep },
  blue: { card: gradient('blue'), lines: blue.base },
  faded: { card: mist.base, lines: mist.base },
};

/** 160 × 220. */
export function sim(tone: keyof typeof simTones = 'sun'): Art {
  const { card, lines } = simTones[tone];
  return group(shape(simOutline, card), place({ y: 28 }, contacts(lines)));
}

export const simSilhouette = (fill: string) => shape(simOutline, fill);

/**
 * The outline is about 699 units long, and a dash with its gap takes 46.6, so 15 pairs fit and the
 * pattern closes without a broken dash. Round caps add 5.5 at both ends of a dash, so about 11.6
 * of the gap remains visible.
 */
export const missingSim = (color: string) => dashed(24, 22.6, line(simOutline, color, 11));

/** 170 × 170 with its pins. */
export const chip = (pins = sun.deep) =>
  group(
    ...[0, 90].map(turn => place({ turn }, line('M-32-79V79M0-79V79M32-79V79', pins, 12))),
    box([-66, -66, 132, 132], 26, gradient('sun')),
    place({ scale: 0.82 }, contacts(sun.deep)),
  );

/** 244 × 340; its foot is at 178. */
export const simTray = () =>
  group(
    box([-105, -160, 210, 320], 34, gradient('blue')),
    place({ y: -18, scale: 1.06 }, simSilhouette(blue.deep)),
    place({ y: -18, scale: 0.82 }, missingSim(sky.base)),
    box([-122, 130, 244, 48], 22, ink.base),
    disc(84, 154, 10, sky.pale),
  );

/** 300 × 190. */
export function bankCard(tone: 'blue' | 'sun'): Art {
  const card = box([-150, -95, 300, 190], 26, gradient(tone));
  // The small field must stand out from the card: yellow on blue, but white on the yellow card,
  // where yellow would be lost.
  const isBlue = tone === 'blue';
  return group(
    card,
    clipped(card, box([-150, -60, 300, 40], 0, ink.base)),
    box([-120, 12, 62, 48], 12, isBlue ? sun.base : white),
    line('M-26 50H14M42 50H118', white, 15),
  );
}

/** 300 × 200. */
export function idCard(): Art {
  // The blue band has square corners, so it is clipped to this card to follow the rounded top. The
  // faded box drawn first is shifted 4 right and 8 down, which makes it show as a shadow.
  const card = box([-150, -100, 300, 200], 26, white);
  return group(
    faded(0.14, box([-146, -92, 300, 200], 26, ink.base)),
    card,
    clipped(card, box([-150, -100, 300, 48], 0, blue.base)),
    box([-124, -30, 100, 104], 18, sun.base),
    place({ x: -74, y: 22, scale: 1.35 }, person(ink.base)),
    line('M6-10H116', ink.base, 15),
    line('M6 22H116M6 54H72', sky.base, 15),
  );
}

/** 300 × 96: a phone number, its digits as dots. */
export const numberStrip = (sign: Art) =>
  group(
    box([-150, -48, 300, 96], 48, gradient('blue')),
    disc(-102, 0, 36, white),
    place({ x: -102, scale: 0.85 }, sign),
    ...[-34, 12, 58, 104].map(x => disc(x, 0, 14, white)),
  );
