/*
 * Composes five finished scenes from shared drawings. Each entry names its file and lists its
 * parts from back to front, so a part lies over the ones before it. Objects that stand take their
 * height as `floor` minus a distance, so they move along if `floor` changes. In the payment scene
 * the clip begins at x -76, exactly on the slot's line, so whatever part of the card lies further
 * left is hidden.
 */
import { bankCard, caption, idCard, sim } from '../shapes/devices';
import { woman } from '../shapes/people';
import { badges, person, shadow, spark } from '../shapes/signs';
import { padlock, parcel, shield } from '../shapes/things';
import { box, clipped, disc, group, line, place } from '../svg';
import { blue, ink, white } from '../tones';
import { cornerBadge, floor, scene, sparksLeft, sparksRight, standingPhone } from './scene';

/**
 * Serves twice, as the white card and as the clip for the figure, so that she ends at the card's
 * rounded corners.
 */
const portrait = box([-140, -160, 280, 320], 36, white);

/**
 * The unmirrored pass draws both left corners and the mirrored one both right corners. At ±166 and
 * ±186 they lie 26 units outside the portrait's edges at ±140 and ±160, so a new portrait size
 * needs new corners.
 */
const scanCorners = group(
  ...[false, true].map(mirrored =>
    place({ mirrored }, line('M-166-110V-134Q-166-186-114-186H-90M-166 110V134Q-166 186-114 186H-90', blue.base, 16)),
  ),
);

/** Pictures for sign-up, identity check, payment and order. */
export const accountScenes = [
  scene(
    'register_success.png',
    standingPhone(0, group(disc(0, -48, 68, white), place({ y: -52, scale: 1.7 }, person(blue.base)), caption(60))),
    cornerBadge(-130, badges.done),
    sparksRight,
  ),
  scene(
    'order_success.png',
    shadow(0, floor, 205),
    place({ x: 14, y: -124, turn: 10, scale: 1.05 }, sim()),
    place({ y: floor - 128, scale: 1.28 }, parcel()),
    cornerBadge(166, badges.done),
    sparksLeft,
  ),
  scene(
    'resetpassword_success.png',
    shadow(0, floor, 185),
    place({ y: floor - 200, scale: 1.34 }, padlock()),
    cornerBadge(-152, badges.done),
    sparksRight,
  ),
  scene(
    'identity_check.png',
    place({ x: -34, y: -36 }, portrait, clipped(portrait, place({ y: -24, scale: 1.08 }, woman())), scanCorners),
    place({ x: 126, y: 144, turn: -8, scale: 0.8 }, idCard()),
    spark(216, -150, 1.15),
    spark(258, -84, 0.55, blue.light),
    spark(-262, 20, 0.7),
  ),
  scene(
    'register_payment.png',
    standingPhone(-44),
    // The card is partly inside a slot in the screen.
    line('M-76-148V62', ink.base, 16),
    clipped(box([-76, -200, 400, 400], 0, white), place({ x: 46, y: -43, scale: 0.96 }, bankCard('sun'))),
    place({ x: -158, y: floor - 76 }, shield()),
    spark(210, 110, 1.05),
    spark(256, 54, 0.55, blue.light),
    spark(-246, -60, 0.7),
  ),
];
