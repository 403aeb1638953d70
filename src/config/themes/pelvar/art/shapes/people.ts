import { type Art, disc, faded, group, line, oval, place, shape, softShape } from '../svg';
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

export const womanTones = { shirt: blue.base, fold: blue.deep, skin: '#E3AE82' };
export const manTones = { shirt: sky.deep, fold: '#2396C6', skin: skin.base };
type Tones = typeof womanTones;

const torso = ({ shirt }: Tones) => shape('M-122 460V180C-122 108-82 74 0 74S122 108 122 180V460Z', shirt);

export const woman = () =>
  group(
    torso(womanTones),
    shape(
      'M0-98C-64-98-80-46-80 6C-80 48-72 70-84 98C-70 150-30 178 8 184C50 170 78 136 84 98C72 70 80 48 80 6C80-46 64-98 0-98Z',
      sun.deep,
    ),
    shape(
      'M-77 52C-50 96 40 96 78 40C74 70 76 80 85 98C78 136 50 170 8 185C-30 178-70 150-85 98Q-75 78-77 52Z',
      sun.base,
    ),
    line('M-44 120Q10 146 56 102', sun.deep, 7),
    face(womanTones.skin, brows, shape('M-53-8C-58-82 58-82 53-8C42-54-42-54-53-8Z', white)),
  );

export const man = () =>
  group(
    torso(manTones),
    shape('M-42 77Q0 66 42 77Q38 114 0 114T-42 77Z', white),
    shape('M-27 40H27V74Q24 98 0 98T-27 74Z', '#B87D54'),
    oval(0, -30, [57, 52], ink.base),
    disc(-52, 6, 12, manTones.skin),
    disc(52, 6, 12, manTones.skin),
    face(manTones.skin, brows),
    shape('M-54-8C-70-62-40-94 10-90C56-88 70-54 54-8C46-22 42-38 28-44C2-34-26-34-40-42Q-48-26-54-8Z', ink.base),
  );

/** An open hand, fingers up, its wrist at the origin. */
export const openHand = (tone: string) =>
  group(
    shape('M-18 14V-4Q-29-14-29-46H29Q29-14 18-4V14Z', tone),
    line('M-21-44L-26-74M-7-46L-9-84M7-46L10-82M21-44L28-68M-16-16L-42-38', tone, 16),
  );

// The functions below draw the arm on the right of the picture. Mirror the person for an arm on the left.
const raisedArm = ({ shirt, fold }: Tones, hand: Art) =>
  group(
    // The other arm hangs down. A fold in the shirt separates it from the body.
    line('M-76 190V460', fold, 7),
    place({ x: 180, y: 76, turn: 8 }, hand),
    softShape('M96 122L146 178L162 86L194 91L182 196Q172 240 136 216L96 186Z', shirt, 10),
  );

export const wavingArm = (tones: Tones) => raisedArm(tones, openHand(tones.skin));

/** Draws a hand around `card`, which must be about 76 across, with its lower edge on the origin. */
export const holdingArm = (tones: Tones, card: Art) =>
  raisedArm(
    tones,
    group(
      shape('M-18 14V-2C-42-10-50-26-46-54H42C46-26 38-10 18-2V14Z', tones.skin),
      place({ y: -26 }, card),
      line('M-42-38L-36-62M42-38H32M44-54H32M42-70H33', tones.skin, 15),
    ),
  );

/** An arm bent at the elbow, its hand at the height of 200 in front of the chest. */
export const carryingArm = ({ shirt, fold, skin: tone }: Tones, handX: number) =>
  group(
    line('M96 150L112 226', shirt, 50),
    line(`M112 228L${handX + 24} 208`, fold, 46),
    oval(handX, 200, [20, 25], tone),
  );
