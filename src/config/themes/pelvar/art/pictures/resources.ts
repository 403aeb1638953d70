import { brandSeal, whiteBrandMark } from '../shapes/brand';
import { box, centredPicture, disc, faded, ground, group, line, ovalPath, place, shape } from '../svg';
import { blue, gradient, sky, sun } from '../tones';

const iconGround = group(
  box([-80, -80, 160, 160], 0, gradient('sea')),
  faded(0.45, shape('M-80 44C-50 30-24 38 0 48S56 58 80 40V80H-80Z', blue.deep)),
);
const iconMark = whiteBrandMark(sun.base);

const globe = group(
  ground(sky.light),
  disc(0, 0, 38, blue.base),
  line(`${ovalPath(16, 37)}M-35-13H35M-35 13H35`, sky.light, 4),
);

/** Files under `resources/`: what the systems show for the app, and the flag for countries without one of their own. */
export const resourcePictures = [
  centredPicture('app/icon.png', [1024, 1024], 150, iconGround, iconMark),
  // Android cuts its own shape out of the middle two thirds of these two.
  centredPicture('app/adaptive-icon.png', [1024, 1024], 224, iconMark),
  centredPicture('app/adaptive-icon-background.png', [1024, 1024], 160, iconGround),
  // Android draws only the shape of this icon, in its own colour.
  centredPicture('app/notification-icon.png', [96, 96], 112, whiteBrandMark()),
  centredPicture('app/launch.png', [640, 640], 160, brandSeal()),
  centredPicture(
    'app/favicon.png',
    [96, 96],
    128,
    box([-64, -64, 128, 128], 28, blue.base),
    place({ y: -1 }, iconMark),
  ),
  centredPicture('country-flags/default-flag.gif', [100, 100], 100, globe),
];
