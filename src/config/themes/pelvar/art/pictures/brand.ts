/*
 * Assembles the pictures that carry the logo, and the waves that go with them. `softWaves` gives
 * one set of waves in any colour; the splash picture uses it in white, and the strips use it
 * upright, turned over or mirrored. `splash` is exported by itself as well as in the list, because
 * the index adds it a second time under another file name.
 */
import { brandMark, brandSeal, brandWord, operatorLogo, whiteBrandMark } from '../shapes/brand';
import { spark } from '../shapes/signs';
import {
  type Art,
  box,
  centredPicture,
  clipped,
  disc,
  faded,
  group,
  type Picture,
  place,
  shape,
  widePicture,
} from '../svg';
import { blue, gradient, ink, sky, sun, white } from '../tones';

/** Three layers of waves, 330 high. */
const softWaves = (color: string) =>
  group(
    faded(0.16, shape('M0 50C130-20 250 10 380 60S630 100 750 20V330H0Z', color)),
    faded(0.2, shape('M0 120C120 180 250 170 390 120S640 80 750 140V330H0Z', color)),
    faded(0.3, shape('M0 230C140 170 270 190 400 230S640 270 750 210V330H0Z', color)),
  );

/**
 * At 750 units across, 2532 pixels of height are about 1623 units, half of which is 811.5. The
 * waves start at 1295 and are 330 high, so they end at 1625, just past the lower edge.
 */
export const splash = widePicture(
  'kestrune/splashscreen-logo.png',
  [1170, 2532],
  // The seal is exactly in the middle, in the same place as in the system's launch picture before it.
  place({ x: 375, y: 811.5 }, place({ scale: 1.6 }, brandSeal()), place({ y: 206 }, brandWord(92, ink.base))),
  place({ y: 1295 }, softWaves(white)),
);

function welcome(): Picture {
  // The curve's lowest point is halfway between 968 and 1124, at 1046, which leaves 2 of the
  // picture's 1048 units below it. Nothing is painted behind the logo above 400.
  const outline = shape('M0 400H750V968Q375 1124 0 968Z', white);
  // Runs straight down to 1048, so the round lower edge comes from the clip alone.
  const sea = shape('M0 548C130 590 260 580 390 548S640 512 750 556V1048H0Z', gradient('deepSea'));
  return widePicture(
    'kestrune/bg-welcome.png',
    [1125, 1572],
    // The word's blue is readable on the white page and on the dark one.
    place({ x: 375, y: 272 }, place({ x: -188 }, brandSeal(sky.pale)), place({ x: 94 }, brandWord(94, '#1478E6'))),
    clipped(
      outline,
      disc(590, 500, 62, sun.base),
      shape('M0 500C120 452 240 466 370 500S630 528 750 474V700H0Z', sky.base),
      shape('M0 520C110 492 220 540 360 530S620 480 750 520V700H0Z', blue.light),
      sea,
      faded(0.35, shape('M0 620C130 670 260 650 390 616S640 590 750 640V1048H0Z', blue.deep)),
      faded(0.35, shape('M0 880C140 840 270 890 400 920S640 930 750 860V1048H0Z', blue.base)),
      faded(0.6, shape('M0 940C140 990 270 984 400 960S640 900 750 920V1048H0Z', blue.base)),
    ),
    spark(494, 440, 0.55),
  );
}

/**
 * These strips are 750 by 200 units with zero in the middle, so the visible heights run from -100
 * to 100.
 */
const strip = (file: string, ...parts: Art[]) => centredPicture(file, [1125, 300], 750, ...parts);
/**
 * The half turn sends a point (x, y) to (375 - x, 100 - y), so the waves fill the full width and
 * hang from the top. Their solid end lands at -230, outside the strip: 200 of the 330 units show.
 */
const hangingWaves = place({ x: 375, y: 100, turn: 180 }, softWaves(sky.deep));

export const brandPictures = [
  splash,
  welcome(),
  centredPicture('kestrune/logo-KS.png', [720, 360], 720, box([-352, -116, 704, 232], 56, sky.pale), operatorLogo()),
  centredPicture(
    'logo-white.png',
    [600, 180],
    600,
    place({ x: -218, scale: 1.4 }, whiteBrandMark()),
    place({ x: 86 }, brandWord(104, white)),
  ),
  strip('kestrune/splashscreen_footer_logo.png', place({ scale: 0.6 }, operatorLogo())),
  strip(
    'kestrune/welcomscreen_logo.png',
    place({ x: -188, scale: 1.2 }, brandMark()),
    place({ x: 76 }, brandWord(92, blue.base)),
  ),
  strip('thematic/splash_1.png', hangingWaves),
  strip('thematic/splash_2.png', place({ x: -375, y: -100 }, softWaves(sky.deep))),
  strip('thematic/welcome_top.png', place({ mirrored: true }, hangingWaves)),
];
