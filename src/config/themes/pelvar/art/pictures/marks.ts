/*
 * Draws the small signs for check boxes, radio buttons, arrows and 5G. The two radio pictures use
 * the same ring of radius 30 and stroke 6, so nothing shifts when one replaces the other.
 */
import { arrow, tick } from '../shapes/signs';
import { type Art, box, centredPicture, disc, lettering, line, ovalPath, place } from '../svg';
import { blue, green, mist, white } from '../tones';

/**
 * One unit is one pixel here, and zero is the middle, so parts must stay within ±36.
 */
const mark = (file: string, ...parts: Art[]) => centredPicture(file, [72, 72], 72, ...parts);

// The lighter blue is visible on white and on dark cards.
export const marks = [
  mark('check.png', disc(0, 0, 34, green), place({ scale: 0.75 }, tick())),
  mark('unchecked.png', line('M-16-30H16Q30-30 30-16V16Q30 30 16 30H-16Q-30 30-30 16V-16Q-30-30-16-30Z', mist.deep, 6)),
  mark('checked-radio.png', line(ovalPath(30), blue.light, 6), disc(0, 0, 18, blue.light)),
  mark('uncheck-radio.png', line(ovalPath(30), mist.deep, 6)),
  mark('right-icon.png', arrow(blue.light)),
  centredPicture('chevron-right.png', [48, 48], 48, line('M-7-16L9 0L-7 16', blue.light, 7)),
  centredPicture('icon-5g.png', [108, 60], 108, box([-54, -30, 108, 60], 30, blue.base), lettering('5G', 42, white)),
];
