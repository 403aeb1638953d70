/*
 * Composes the pictures for presents, loyalty points, invitations and travel. Most stand on
 * `floor` in the common scene, while the others set their own size and units. Wherever someone
 * holds or carries an object, the order is figure, object, arm, as the arm has to lie over the
 * object. In the scene with two friends, the arms therefore follow the shared present in separate
 * placements, with the same x as their owners.
 */
import { sim, simSilhouette } from '../shapes/devices';
import { plane } from '../shapes/outdoors';
import { carryingArm, holdingArm, man, manTones, wavingArm, woman, womanTones } from '../shapes/people';
import { shadow, spark } from '../shapes/signs';
import { bow, coin, coinStack, gift, rockingHorse, suitcase } from '../shapes/things';
import { box, centredPicture, clipped, disc, faded, group, line, place, shape } from '../svg';
import { blue, coral, gradient, ink, sky, sun, white } from '../tones';
import { floor, onPatch, scene, sparksRight } from './scene';

/**
 * The ribbon is wider than needed and is cut by the card's silhouette, so it ends exactly at the
 * card's edge. The bow sits at -52, within the ribbon's band from -62 to -40.
 */
const wrappedSim = group(
  sim(),
  clipped(simSilhouette(white), box([-80, -62, 160, 22], 0, blue.base)),
  place({ x: -22, y: -52, scale: 0.62 }, bow(blue.light, blue.deep)),
);

/**
 * Goes from ±104 at the neck to ±164 at the body and ends at 228.
 */
const jarGlass = shape(
  'M-104-150H104V-132Q164-104 164-36V164Q164 228 100 228H-100Q-164 228-164 164V-36Q-164-104-104-132Z',
  sky.base,
);

/**
 * Nothing clips the coins to the glass, so these positions must keep them inside: the outermost,
 * at -94, has 70 units to the wall, and the lowest, at 164, has 64 to the bottom. They are listed
 * from top to bottom, so lower coins cover higher ones.
 */
const coinsInJar = [
  { x: 22, y: -66, turn: 20 },
  { x: -72, y: -8, turn: -16 },
  { x: 88, y: 4, turn: 10 },
  { x: 8, y: 24, turn: -6 },
  { x: -94, y: 80, turn: 14 },
  { x: 92, y: 86, turn: -18 },
  { x: -4, y: 100, turn: 24 },
  { x: -92, y: 160, turn: -10 },
  { x: 90, y: 160, turn: 12 },
  { x: 0, y: 164, turn: 0 },
];

/**
 * The glass lies behind the coins and the streak of light in front, so the coins look enclosed.
 * The lid reaches down to -138 and overlaps the neck, which begins at -150, by 12 units. The scene
 * uses the jar without a placement, so these are the scene's own coordinates and don't follow
 * `floor`.
 */
const jar = group(
  faded(0.6, jarGlass),
  ...coinsInJar.map(placement => place({ ...placement, scale: 0.86 }, coin())),
  faded(0.85, line('M-138-46Q-134-82-98-102', white, 14)),
  box([-126, -196, 252, 58], 20, gradient('blue')),
  line('M-44-168H44', blue.deep, 14),
);

function wellDone() {
  // The radius is half the width of 410, so both ends are full half circles. With 420 units
  // across, 5 remain free at each side.
  const arch = box([-205, -300, 410, 650], 205, gradient('patch'));
  return centredPicture(
    'well_done.png',
    [339, 588],
    420,
    arch,
    clipped(
      arch,
      place(
        { x: -68, y: 10, scale: 1.02 },
        woman(),
        holdingArm(womanTones, place({ y: -53, scale: 0.48 }, sim('blue'))),
      ),
    ),
    spark(20, -190, 1.3),
    spark(-70, -140, 0.7, blue.light),
    spark(116, -140, 0.7),
  );
}

function invitation() {
  // Stays inside the 900 by 660 units of the picture, whose edges are at ±450 and ±330.
  const patch = shape(
    'M-428-10C-416-200-220-300 10-296C250-292 432-190 430 10C428 200 240 310-4 310C-250 310-440 180-428-10Z',
    gradient('patch'),
  );
  // The patch is both the ground and the clip, so the two friends end at its curved lower edge.
  // The man is mirrored together with his arm, so he waves on the opposite side from the woman.
  // The sparks come after the clip and stay whole.
  return centredPicture(
    'invitefriend1.png',
    [900, 660],
    900,
    patch,
    clipped(
      patch,
      place({ x: -122, y: -50, scale: 1.08, mirrored: true }, man(), wavingArm(manTones)),
      place({ x: 122, y: -24, scale: 1.08 }, woman(), wavingArm(womanTones)),
    ),
    spark(10, -200, 1.2),
    spark(240, -170, 0.7, blue.light),
    disc(-250, -180, 10, coral),
  );
}

/** Pictures for gifts, points, friends and travel. */
export const rewardScenes = [
  scene(
    'freesim.png',
    shadow(0, floor, 205),
    place({ x: -44, y: floor - 204, scale: 1.85 }, wrappedSim),
    place({ x: 132, y: floor - 79, scale: 0.72 }, gift()),
    sparksRight,
  ),
  scene(
    'invitefriend.png',
    onPatch(
      place({ x: -116, y: -60 }, man()),
      place({ x: 116, y: -50 }, woman()),
      place({ y: 180, scale: 0.68 }, gift('white')),
      place({ x: -116, y: -30, mirrored: true }, carryingArm(manTones, -42)),
      place({ x: 116, y: -30 }, carryingArm(womanTones, -42)),
    ),
    spark(4, -200, 1.15),
    spark(66, -244, 0.55, blue.light),
  ),
  scene(
    'loyalty-points.png',
    shadow(0, floor, 215),
    place({ x: 54, y: floor - 138, scale: 1.25 }, gift()),
    place({ x: -132, y: floor, scale: 1.1 }, coinStack(7)),
    place({ x: -132, y: -88, scale: 1.2, turn: -10 }, coin()),
    place({ x: 176, y: floor - 54, scale: 0.9, turn: 12 }, coin()),
    spark(200, -160, 1.15),
    spark(250, -100, 0.55, blue.light),
    spark(-20, -210, 0.7),
  ),
  scene('loyaltyLarge.png', shadow(0, floor, 190), jar, sparksRight),
  scene(
    'roaming_pack_offer.png',
    shadow(-20, floor, 170),
    place(
      { x: -24, y: floor - 231, scale: 1.05 },
      suitcase(),
      disc(-30, 50, 62, white),
      place({ x: -28, y: 48, turn: -40, scale: 0.68 }, plane(blue.base)),
    ),
    place(
      { x: 146, y: 6, turn: -22, scale: 0.8 },
      sim(),
      disc(-22, -78, 11, ink.base),
      line('M-22-78Q-40-150-84-178', ink.base, 10),
    ),
    spark(-212, -150, 1.15),
    spark(-258, -88, 0.55, blue.light),
    spark(190, -170, 0.7),
  ),
  wellDone(),
  invitation(),
  centredPicture(
    'loyalty.png',
    [540, 420],
    480,
    shadow(0, 166, 210),
    place({ x: 130, y: 164 }, coinStack(5)),
    place({ x: -22, y: 43, scale: 1.1 }, gift('white')),
    place({ x: -142, y: 110, scale: 0.9, turn: -12 }, coin()),
    spark(160, -80, 1.1, sun.base),
    spark(-176, -50, 0.7, white),
  ),
  centredPicture(
    'dashboard-horse.png',
    [336, 336],
    460,
    place({ y: 10, turn: -4 }, rockingHorse()),
    spark(-110, -130, 1.2, white),
    spark(-170, -84, 0.6, sun.base),
    spark(184, 20, 0.8, white),
  ),
];
