import { sim, simSilhouette } from '../shapes/devices';
import { plane } from '../shapes/outdoors';
import { holdingArm, man, manTones, wavingArm, woman, womanTones } from '../shapes/people';
import { shadow, spark } from '../shapes/signs';
import { bow, coin, coinStack, gift, rockingHorse, suitcase } from '../shapes/things';
import { box, centredPicture, clipped, disc, faded, group, line, place, shape } from '../svg';
import { blue, coral, gradient, ink, sky, sun, white } from '../tones';
import { floor, onPatch, scene, sparksLeft, sparksRight } from './scene';

const wrappedSim = group(
  sim(),
  clipped(simSilhouette(white), box([-80, -62, 160, 22], 0, blue.base)),
  place({ x: -22, y: -52, scale: 0.62 }, bow(blue.light, blue.deep)),
);

const jarGlass = shape(
  'M-104-150H104V-132Q164-104 164-36V164Q164 228 100 228H-100Q-164 228-164 164V-36Q-164-104-104-132Z',
  sky.base,
);

const coinsInJar = [
  { x: 4, y: -14, turn: 16 },
  { x: -78, y: 58, turn: -20 },
  { x: 82, y: 62, turn: 8 },
  { x: -92, y: 158, turn: 12 },
  { x: 92, y: 158, turn: -14 },
  { x: 0, y: 140, turn: 0 },
];

const jar = group(
  faded(0.6, jarGlass),
  ...coinsInJar.map(placement => place({ ...placement, scale: 0.92 }, coin())),
  faded(0.85, line('M-132-10V-34Q-132-76-98-98', white, 14)),
  box([-126, -196, 252, 58], 20, gradient('blue')),
  line('M-44-168H44', blue.deep, 14),
);

function wellDone() {
  const arch = box([-205, -300, 410, 650], 205, gradient('patch'));
  return centredPicture(
    'well_done.png',
    [339, 588],
    420,
    arch,
    clipped(
      arch,
      place(
        { x: -66, y: 44, scale: 0.98 },
        woman(),
        holdingArm(womanTones, place({ y: -66, scale: 0.64, turn: -10 }, sim('blue'))),
      ),
    ),
    spark(20, -190, 1.3),
    spark(-70, -140, 0.7, blue.light),
    spark(116, -140, 0.7),
  );
}

function invitation() {
  const patch = shape(
    'M-428-10C-416-200-220-300 10-296C250-292 432-190 430 10C428 200 240 310-4 310C-250 310-440 180-428-10Z',
    gradient('patch'),
  );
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

/** Gifts, points, friends and travel. */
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
    onPatch(place({ x: -134, y: -56 }, man()), place({ x: 136, y: -34 }, woman())),
    place({ y: 180, scale: 0.86 }, gift('white')),
    disc(-92, 214, 25, manTones.skin),
    disc(92, 214, 25, womanTones.skin),
    spark(4, -200, 1.15),
    spark(66, -244, 0.55, blue.light),
  ),
  scene(
    'loyalty-points.png',
    shadow(0, floor, 215),
    place({ x: 66, y: floor - 138, scale: 1.25 }, gift()),
    place({ x: -132, y: floor, scale: 1.1 }, coinStack(7)),
    place({ x: -132, y: -88, scale: 1.2, turn: -10 }, coin()),
    place({ x: -20, y: floor - 60 }, coin()),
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
    sparksLeft,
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
