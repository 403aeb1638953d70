// The five pictures of the sample event "harvest". Where the app writes white text, keep them at least as dark as the
// base blue.
import { brandMark, canvas, disc, fill, letters, put, spark, stroke, tone } from './shapes';

const grain = (colour: string) => fill(colour, 'M0 0Q-22-26 0-58Q22-26 0 0Z');

/** An ear of grain, about 290 high, standing on the origin. */
const ear = [
  stroke(tone.sunDeep, 9, 'M0 0V-240'),
  ...[-110, -148, -186, -224].flatMap(y => [
    put({ y, turn: -38 }, grain(tone.sun)),
    put({ y, turn: 38 }, grain(tone.sunDeep)),
  ]),
  put({ y: -236 }, grain(tone.sun)),
].join('');

const ears = (x: number, y: number, scale: number) =>
  put({ x, y, scale }, put({ x: -14, turn: -24, scale: 0.86 }, ear), put({ x: 14, turn: 24, scale: 0.86 }, ear), ear);

/** A sheaf of three ears, tied in its middle at the origin. */
const sheaf =
  [-28, 28, 0].map(turn => put({ turn, scale: turn ? 0.92 : 1 }, put({ y: 60 }, ear))).join('') +
  stroke(tone.coral, 20, 'M-14 0H14');

const logo = put({ x: -225, scale: 1.6 }, brandMark) + put({ x: 110 }, letters(tone.ink, 112, 'Ombrel'));

const splash = canvas(
  1170,
  2532,
  put({ x: 585, y: 1120, scale: 3 }, brandMark),
  put({ x: 585, y: 1400 }, letters(tone.ink, 140, 'Ombrel')),
  ears(250, 2260, 1.3),
  ears(585, 2300, 1),
  ears(920, 2270, 1.4),
  fill(tone.sunLight, 'M0 2220Q300 2140 600 2230T1170 2200V2532H0Z'),
  fill(tone.sun, 'M0 2380Q320 2440 620 2360T1170 2370V2532H0Z'),
);

const welcome = canvas(
  1125,
  1572,
  put({ x: 562, y: 410 }, logo),
  ears(150, 790, 0.8),
  ears(975, 780, 0.9),
  fill(tone.sun, 'M0 740Q280 690 560 760T1125 730V1000H0Z'),
  fill('url(#night)', 'M0 810Q300 870 580 810T1125 800V1572H0Z'),
  put({ opacity: 0.06 }, fill(tone.white, 'M0 1400Q300 1330 600 1410T1125 1380V1572H0Z')),
);

const header = 'M0 0H1125V810Q562 990 0 810Z';

const dashboard = canvas(
  1125,
  900,
  `<clipPath id="header"><path d="${header}"/></clipPath><g clip-path="url(#header)">`,
  fill('url(#night)', header),
  put({ opacity: 0.06 }, disc(tone.white, 320, 960, 130)),
  ears(950, 880, 1.15),
  spark(1050, 500, 0.8, tone.sun),
  '</g>',
);

const badge = canvas(
  336,
  336,
  disc('url(#pale)', 160, 168, 168),
  put({ x: 168, y: 236, scale: 0.84 }, sheaf),
  spark(64, 214, 0.6),
  spark(272, 214, 0.6),
);

// The app writes the card's texts over the right two thirds.
const boosterCard = canvas(
  1050,
  330,
  fill('url(#warm)', 'M0 0H1050V330H0Z'),
  put({ opacity: 0.7 }, disc(tone.white, 135, 170, 165)),
  put({ x: 170, y: 226, scale: 0.74 }, sheaf),
  spark(1000, 50, 0.7),
);

export const harvestPictures = {
  'splashscreen-logo.png': splash,
  'bg-welcome.png': welcome,
  'bg-dash.png': dashboard,
  'logo.png': badge,
  'booster-promo.png': boosterCard,
};
