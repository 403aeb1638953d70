/*
 * Arranges eleven scenes about phones and SIM cards. The pieces above the list are built around
 * their own origin, so a scene can place, turn or fade them as a whole. Some serve more than one
 * scene: the signal bars appear at full strength after an activation and at 0.35 opacity for a
 * failure, so a change to them shows in both. The suspended and the resumed card get the same
 * position and scale, so the card stays put from one picture to the other.
 */
import { caption, chip, phone, sim, simTray } from '../shapes/devices';
import { openHand } from '../shapes/people';
import { badge, badges, moon, pause, play, question, shadow, spark, sunshine, waves } from '../shapes/signs';
import { magnifier, padlock, speechBubble } from '../shapes/things';
import { arc, type Art, box, dashed, disc, faded, group, line, oval, place, shape, softShape } from '../svg';
import { blue, green, ink, mist, skin, sky, sun, white } from '../tones';
import { cornerBadge, floor, onPatch, scene, sparksRight, standingPhone } from './scene';

/**
 * The card's origin is 110 of its own units above the floor, and the shadow grows by the same
 * scale, so the card stands on the ground at any size. At 1.85 it lies 203.5 above the floor with
 * a shadow of 177.6.
 */
const standingSim = (x: number, scale: number, card: Art) =>
  group(shadow(x, floor, 96 * scale), place({ x, y: floor - 110 * scale, scale }, card));

/**
 * The bars stand at -51, -17, 17 and 51, evenly around zero, and rise 10, 36, 62 and 88 units.
 * Strokes of 20 at a distance of 34 leave gaps of 14.
 */
const signalBars = group(...[0, 1, 2, 3].map(bar => line(`M${-51 + bar * 34} 0V${-10 - bar * 26}`, white, 20)));

/**
 * The head is drawn at the top of the circle, centred on the radius of 246, and then turned by 32
 * degrees to meet the line's end at 30. A new end angle needs a new turn. The SIM swap adds a
 * second copy, turned by 180 degrees, to close the round.
 */
const roundArrow = group(
  line(arc(246, -36, 30), blue.base, 18),
  place({ turn: 32 }, softShape('M-4-270L28-246L-4-222Z', blue.base, 5)),
);

/**
 * Eyes arched upwards and a mouth curved downwards make a smile, so the phone says goodbye kindly
 * beside the waving hand.
 */
const farewellFace = group(
  line('M-54-30Q-38-48-22-30M22-30Q38-48 54-30', ink.base, 11),
  line('M-26 20Q0 42 26 20', ink.base, 11),
);

/**
 * The short line near the top stays outside `dashed`, so it is solid while the outline is broken.
 */
const phoneOutline = group(
  dashed(
    26,
    24.6,
    line('M-52-160H52Q84-160 84-128V128Q84 160 52 160H-52Q-84 160-84 128V-128Q-84-160-52-160Z', ink.base, 12),
  ),
  line('M-18-128H18', ink.base, 12),
);

/**
 * The beam widens from 96 to 400 units and ends at 212, the height of the pool of light. The bulb
 * comes before the shade, which covers its upper half. The cord ends at -280, 8 units below the
 * shade's top at -288, so the two stay joined.
 */
const searchLight = onPatch(
  faded(0.8, shape('M-48-232H48L200 212H-200Z', sun.light)),
  oval(0, 212, [200, 40], sun.base),
  line('M0-340V-280', ink.base, 12),
  disc(0, -232, 24, white),
  softShape('M-56-236A56 52 0 0 1 56-236Z', blue.base, 6),
);

/** Pictures for what happens to a line and its SIM card. */
export const lineScenes = [
  scene(
    'activation_success.png',
    shadow(110, floor, 100),
    standingPhone(-30, place({ y: -50 }, signalBars)),
    place({ x: 116, y: 100, turn: 10, scale: 1.05 }, sim()),
    cornerBadge(-150, badges.done),
    sparksRight,
  ),
  scene(
    'activation_success_esim.png',
    standingPhone(
      0,
      group(place({ y: 46, scale: 0.86 }, chip(sun.base)), place({ y: -22 }, waves([44, 76, 108], white, 13))),
    ),
    cornerBadge(-130, badges.done),
    sparksRight,
  ),
  scene(
    'sim_suspended.png',
    standingSim(-6, 1.85, sim()),
    cornerBadge(-146, badge(blue.base, pause())),
    place({ x: 196, y: -160, scale: 1.9 }, moon(ink.base)),
    spark(250, -64, 0.6, blue.light),
    spark(-232, -70, 0.8, blue.light),
  ),
  scene(
    'unsuspend_success.png',
    standingSim(-6, 1.85, sim()),
    cornerBadge(-146, badge(green, play())),
    place({ x: 190, y: -166, scale: 1.9 }, sunshine()),
    spark(250, -54, 0.6, blue.light),
    spark(-232, -70, 0.8),
  ),
  scene(
    'line_termination.png',
    line('M70 70Q176 70 190-30', ink.base, 24),
    place({ x: 192, y: -44, turn: 12, scale: 1.2 }, openHand(skin.base), box([-25, 2, 50, 20], 10, blue.base)),
    place({ x: 204, y: -100 }, line(arc(84, 36, 76), blue.light, 9), line(arc(84, -50, -14), blue.light, 9)),
    standingPhone(-36, farewellFace, mist.base),
    spark(-240, -60, 0.8),
    spark(-226, 60, 0.5, blue.light),
  ),
  scene(
    'simswap_success.png',
    place({ y: -4 }, roundArrow, place({ turn: 180 }, roundArrow)),
    place({ x: -84, y: -16, turn: -10, scale: 1.25 }, sim('blue')),
    place({ x: 84, y: 14, turn: 10, scale: 1.25 }, sim()),
    place({ x: -178, y: 96, scale: 1.2 }, badges.done),
    spark(250, -100, 0.9),
    spark(-258, -70, 0.55, blue.light),
  ),
  scene(
    'failure_phone.png',
    standingPhone(0, group(place({ y: -10 }, faded(0.35, signalBars)), caption(50))),
    cornerBadge(-130, badges.failed),
    spark(212, -150, 0.9, sky.deep),
    spark(-236, -40, 0.6, sky.deep),
  ),
  scene(
    'termination.png',
    shadow(-40, floor, 170),
    place({ x: -40, y: floor - 222, scale: 1.25 }, simTray()),
    place({ x: 96, y: 36, scale: 1.05 }, magnifier()),
    sparksRight,
  ),
  scene(
    'lost_and_stolen.png',
    searchLight,
    place(
      { y: 48 },
      faded(0.7, softShape('M-52-128H52V128H-52Z', white, 32)),
      phoneOutline,
      place({ scale: 2 }, question(blue.base)),
    ),
    sparksRight,
  ),
  scene(
    'suspend_lost_sim.png',
    shadow(10, floor, 180),
    place({ x: -50, y: floor - 176, scale: 0.8 }, phone(caption(0))),
    place({ x: 4, y: -218, scale: 0.9 }, speechBubble(sun.base, place({ scale: 1.5 }, question(ink.base)))),
    place({ x: 92, y: floor - 108, scale: 0.72 }, padlock()),
    sparksRight,
  ),
  scene(
    'replacement_sim.png',
    shadow(0, floor, 200),
    place({ x: -92, y: 26, turn: -12, scale: 1.5 }, sim('faded')),
    place({ x: 66, y: floor - 192, scale: 1.75 }, sim()),
    spark(220, -170, 1.15),
    spark(266, -100, 0.55, blue.light),
    spark(-150, -206, 0.7),
  ),
];
