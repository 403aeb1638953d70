/*
 * Draws small round pictures for SIM, order and activation states, plus a numbered series of
 * steps. Each one has a square view 480 units across with a coloured disc at the bottom. `state`
 * and `step` supply the pale disc, while entries that need another disc colour call
 * `centredPicture` directly. The parts are SVG strings from the shapes modules, moved and scaled
 * here, so their order in a call decides what covers what.
 */
import { bankCard, chip, idCard, missingSim, numberStrip, phone, sim, simSilhouette, slider } from '../shapes/devices';
import { plane } from '../shapes/outdoors';
import { arrow, badges, handset, moon, spark, waves } from '../shapes/signs';
import { openParcel, parcel, scooter, voucher } from '../shapes/things';
import { arc, type Art, box, centredPicture, disc, group, line, ovalPath, place } from '../svg';
import { blue, gradient, ink, night, sky, sun, white } from '../tones';

const span = 480;
/**
 * The radius of 238 stays 2 units inside the half span of 240, so the picture's border does not
 * cut the disc.
 */
const plate = (fill: string) => disc(0, 0, 238, fill);
const paleDisc = plate(sky.light);

const state = (file: string, ...parts: Art[]) => centredPicture(file, [192, 192], span, paleDisc, ...parts);

const step = (number: number, ...parts: Art[]) =>
  centredPicture(`required-to-activate-sim/step-${number}.png`, [174, 174], span, paleDisc, ...parts);

/**
 * A badge has a radius of 56, so at 1.55 it reaches 86.8 from its centre and ends at x 218.8 and y
 * 214.8. It sticks out past the round plate but stays inside the square, which ends at 240.
 */
const corner = (sign: Art) => place({ x: 132, y: 128, scale: 1.55 }, sign);
const smallPhone = (shown: Art, screenFill?: string) => place({ scale: 0.8 }, phone(shown, screenFill));
/**
 * Silhouette and dashes use the same outline, so the dashes run along the rim of the filled shape.
 * The badge comes last because it overlaps their lower right corner.
 */
const emptySlot = (edge: string, fill: string) =>
  group(place({ scale: 1.4 }, simSilhouette(fill), missingSim(edge)), corner(badges.add));

/**
 * Rows 0, 1 and 2 land at y -78, 0 and 78. At 1.5 a slider's track is 225 long, which leaves a
 * margin inside the card's 300.
 */
const planCard = group(
  box([-150, -140, 300, 280], 40, gradient('blue')),
  ...[0.75, 0.3, 0.6].map((value, row) =>
    place({ y: (row - 1) * 78, scale: 1.5 }, slider(value, { track: blue.deep, filled: sun.base, knob: white })),
  ),
);

export const statePictures = [
  state('sim_arrived.png', place({ y: 62, scale: 0.94 }, openParcel(place({ y: -146, turn: 8, scale: 0.95 }, sim())))),
  state('sim_orders.png', place({ y: -6, scale: 1.12 }, parcel()), corner(badges.waiting)),
  state('sim_otw.png', place({ y: 8, scale: 0.94 }, scooter())),
  state('sim_cancelled.png', place({ y: -6, scale: 1.12 }, parcel()), corner(badges.failed)),
  state('no_sim.png', emptySlot(blue.base, white)),
  centredPicture('no_sim_white.png', [192, 192], span, plate(night.light), emptySlot(white, night.base)),
  state('id_status.png', place({ y: -8, scale: 1.12 }, idCard()), corner(badges.waiting)),
  state('mode-off.png', smallPhone(group(place({ y: 14, scale: 2.6 }, moon()), spark(44, -74, 0.9, white)), blue.deep)),
  state(
    'port_in.png',
    place({ x: 54 }, smallPhone('')),
    place(
      { x: -30 },
      box([-164, -52, 300, 104], 52, sun.base),
      ...[-116, -68, -20].map(x => disc(x, 0, 15, ink.base)),
      place({ x: 64, scale: 1.6 }, arrow(ink.base)),
    ),
  ),
  state(
    'continue_activation.png',
    line(ovalPath(184), white, 30),
    line(arc(184, 0, 180), blue.base, 30),
    place({ scale: 1.04 }, sim()),
  ),
  state('esim.png', place({ y: 72, scale: 1.25 }, chip(ink.base)), place({ y: 10 }, waves([104, 164], blue.base, 28))),
  state(
    'express.png',
    line('M-206-34H-160M-214 20H-164M-196 74H-160', blue.light, 18),
    place({ x: 30, y: 4, scale: 0.9 }, scooter()),
  ),
  centredPicture(
    'roaming-yellow.png',
    [192, 192],
    span,
    plate(sun.base),
    smallPhone(place({ turn: -45, scale: 1.4 }, plane(white))),
  ),
  state('promocode.png', place({ turn: -14, scale: 1.2 }, voucher())),
  step(1, smallPhone(place({ scale: 1.55 }, badges.done))),
  step(2, planCard),
  step(3, place({ scale: 1.36 }, numberStrip(handset(blue.base)))),
  step(4, place({ scale: 1.15 }, idCard())),
  step(5, place({ turn: -10, scale: 1.15 }, bankCard('blue'))),
];
