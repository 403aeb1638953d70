import { phone } from '../shapes/devices';
import { shadow, spark } from '../shapes/signs';
import { type Art, centredPicture, clipped, group, place, shape } from '../svg';
import { blue, gradient } from '../tones';

/** The height on which things stand in a scene. */
export const floor = 228;

/** The coloured patch behind a scene makes it visible on a white page and on a dark one. */
const patch = shape(
  'M-338-62C-320-236-158-334 20-326C208-318 344-192 340-10C336 186 200 328-4 328C-214 328-358 124-338-62Z',
  gradient('patch'),
);

export const onPatch = (...parts: Art[]) => clipped(patch, ...parts);

export const scene = (file: string, ...parts: Art[]) => centredPicture(file, [750, 750], 750, patch, ...parts);

export const sparksRight = group(spark(212, -150, 1.15), spark(258, -88, 0.55, blue.light), spark(-236, -40, 0.7));
export const sparksLeft = place({ mirrored: true }, sparksRight);

export const standingPhone = (x: number, shown?: Art, screenFill?: string) =>
  group(shadow(x, floor, 140), place({ x, y: floor - 231, scale: 1.05 }, phone(shown, screenFill)));

export const cornerBadge = (x: number, badge: Art) => place({ x, y: floor - 62, scale: 1.2 }, badge);
