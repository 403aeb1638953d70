import { type Art, disc, faded, group, line, oval, place, shape } from '../svg';
import { blue, coral, ink, skin, sky, sun, white } from '../tones';

// People are drawn around the middle of the face. Their shoulders are at 100; a patch or a wave cuts them off below.

const face = (tone: string, ...features: Art[]) =>
  group(
    oval(0, 0, [52, 60], tone),
    faded(0.4, disc(-31, 17, 10, coral), disc(31, 17, 10, coral)),
    disc(-19, -3, 5.5, ink.base),
    disc(19, -3, 5.5, ink.base),
    shape('M-17 21Q0 25 17 21Q14 39 0 39T-17 21Z', white),
    ...features,
  );

const brows = line('M-28-18Q-20-24-11-20M28-18Q20-24 11-20', ink.base, 4.5);

const torso = (color: string) => shape('M-118 460V206C-118 124-80 84 0 84S118 124 118 206V460Z', color);

export const womanTones = { sleeve: blue.light, skin: skin.light };
export const manTones = { sleeve: sky.base, skin: skin.base };
type Tones = typeof womanTones;

export const woman = () =>
  group(
    torso(blue.base),
    shape(
      'M0-98C-64-98-80-46-80 6C-80 48-72 70-84 98C-70 150-30 178 8 184C50 170 78 136 84 98C72 70 80 48 80 6C80-46 64-98 0-98Z',
      sun.deep,
    ),
    shape(
      'M-77 60C-50 104 40 104 78 44C74 70 76 80 84 98C78 136 50 170 8 184C-30 178-70 150-84 98Q-77 80-77 60Z',
      sun.base,
    ),
    line('M-44 124Q10 150 56 106', sun.deep, 7),
    face(womanTones.skin, brows, shape('M-53-14C-56-80 56-80 53-14C40-50-40-50-53-14Z', sun.light)),
  );

export const man = () =>
  group(
    torso(sky.deep),
    shape('M-40 88Q0 76 40 88Q36 128 0 128T-40 88Z', white),
    shape('M-25 40H25V88Q22 111 0 111T-25 88Z', skin.deep),
    disc(-52, 4, 12, manTones.skin),
    disc(52, 4, 12, manTones.skin),
    face(manTones.skin, brows),
    shape('M-53-4C-68-60-40-94 10-90C54-88 68-54 53-4C48-26 42-40 26-44C0-34-30-36-42-42Q-50-26-53-4Z', ink.base),
  );

/** An open hand, fingers up, its wrist at the origin. */
export const openHand = (tone: string) =>
  group(
    shape('M-17 10V-6Q-28-16-28-48H28Q28-16 17-6V10Z', tone),
    line('M-21-44L-27-80M-7-46L-9-90M7-46L10-88M21-44L28-74M-16-18L-44-42', tone, 14),
  );

/** A hand that holds something above it, its wrist at the origin. */
const grip = (tone: string) => group(oval(0, -18, [27, 30], tone), line('M-14-28L-10-58', tone, 17));

const raisedArm = (tones: Tones, hand: Art) =>
  group(place({ x: 176, y: 66, turn: 10 }, hand), line('M84 146L146 196Q160 202 162 182L172 92', tones.sleeve, 54));

/** The arm on the right of the picture; mirror it for the other one. */
export const wavingArm = (tones: Tones) => raisedArm(tones, openHand(tones.skin));

/** `held` stands with its foot on the origin. */
export const holdingArm = (tones: Tones, held: Art) =>
  raisedArm(tones, group(place({ y: -34 }, held), grip(tones.skin)));
