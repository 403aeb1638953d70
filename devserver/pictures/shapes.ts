// The pieces from which the platform's pictures are made, as SVG. The style is flat and round, lit from the top left,
// without outlines.

export const tone = {
  blueLight: '#2C8CF0',
  blue: '#0064DC',
  blueDeep: '#0A48A6',
  skyLight: '#D3EFFA',
  sky: '#7ED3F1',
  skyDeep: '#3DB4E0',
  sunLight: '#FFE98A',
  sun: '#FFD84A',
  sunDeep: '#F6B11D',
  ink: '#27346A',
  skinLight: '#F1C9A5',
  skin: '#CF9468',
  skinDeep: '#9C6542',
  white: '#FFFFFF',
  green: '#12B76A',
  coral: '#FF8A5B',
};

const gradient = (id: string, from: string, to: string, x2 = 1) =>
  `<linearGradient id="${id}" x2="${x2}" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

const gradients = [
  gradient('pale', tone.skyLight, '#EAF7FD', 0),
  gradient('warm', '#FFF8DC', tone.sunLight),
  gradient('blue', tone.blueLight, tone.blue),
  gradient('night', tone.blue, tone.ink),
  gradient('sun', tone.sunLight, tone.sunDeep),
].join('');

export const canvas = (width: number, height: number, ...layers: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><defs>${gradients}</defs>${layers.join('')}</svg>`;

interface Place {
  x?: number;
  y?: number;
  scale?: number;
  turn?: number;
  opacity?: number;
}

export const put = ({ x = 0, y = 0, scale = 1, turn = 0, opacity = 1 }: Place, ...shapes: string[]) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})" opacity="${opacity}">${shapes.join('')}</g>`;

export const fill = (colour: string, path: string) => `<path fill="${colour}" d="${path}"/>`;

export const stroke = (colour: string, width: number, path: string) =>
  `<path fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${path}"/>`;

export const disc = (colour: string, radius: number, x = 0, y = 0) =>
  `<circle fill="${colour}" r="${radius}" cx="${x}" cy="${y}"/>`;

/** A box centred on the origin. */
export const box = (colour: string, width: number, height: number, corner: number) =>
  `<rect fill="${colour}" x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${corner}"/>`;

export const letters = (colour: string, size: number, text: string) =>
  `<text fill="${colour}" font-family="Montserrat" font-weight="700" font-size="${size}" y="${size * 0.35}" text-anchor="middle">${text}</text>`;

export const spark = (x: number, y: number, scale = 1, colour = tone.sunDeep) =>
  put({ x, y, scale }, fill(colour, 'M0-26Q5-5 26 0Q5 5 0 26Q-5 5-26 0Q-5-5 0-26Z'));

export const cloud = (x: number, y: number, scale = 1) =>
  put({ x, y, scale }, box(tone.white, 170, 48, 24), disc(tone.white, 40, -12, -24), disc(tone.white, 28, 36, -16));

export const shadow = (x: number, y: number, reach: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${reach}" ry="12" fill="${tone.ink}" opacity=".14"/>`;

/** A phone of 230 × 440, centred on the origin, with these drawings on its screen. */
export const phone = (...screen: string[]) =>
  box(tone.ink, 230, 440, 38) +
  box('url(#blue)', 206, 416, 28) +
  put({ y: -188 }, box(tone.ink, 60, 12, 6)) +
  screen.join('');

export const doneBadge = disc(tone.white, 56) + disc(tone.green, 46) + stroke(tone.white, 9, 'M-19 1l14 14l25-28');

const face = (skin: string) =>
  `<ellipse rx="52" ry="60" fill="${skin}"/>${disc(tone.ink, 5.5, -19, -2)}${disc(tone.ink, 5.5, 19, -2)}${stroke(tone.ink, 6, 'M-15 22q15 15 30 0')}`;

/** Both people are 260 × 360, measured from their top left corner. */
export const woman = [
  fill('url(#blue)', 'M0 360V330C0 240 44 206 130 206S260 240 260 330V360Z'),
  fill(tone.sunDeep, 'M130 10C60 10 44 66 44 122C44 190 62 250 130 262C198 250 216 190 216 122C216 66 200 10 130 10Z'),
  put({ x: 130, y: 118 }, face(tone.skin)),
  fill(tone.sun, 'M62 214C90 262 170 262 198 214C206 270 176 306 130 306S54 270 62 214Z'),
].join('');

export const man = [
  fill(tone.skyDeep, 'M0 360V330C0 250 40 206 130 206S260 250 260 330V360Z'),
  fill(tone.skin, 'M102 170H158V208Q130 236 102 208Z'),
  put({ x: 130, y: 130 }, face(tone.skinLight)),
  fill(tone.ink, 'M76 124C66 64 92 34 140 38C184 40 198 74 184 124C180 100 168 88 150 88C120 90 92 82 76 124Z'),
].join('');

/** 120 × 120, centred on the origin. */
export const brandMark = put(
  { x: -60, y: -60 },
  fill(tone.sky, 'M60 12A52 52 0 0 0 8 64Q16 54 26 54T44 64Q44 30 60 12Z'),
  fill(tone.blue, 'M60 12Q44 30 44 64Q52 54 60 54T76 64Q76 30 60 12Z'),
  fill(tone.ink, 'M60 12Q76 30 76 64Q84 54 94 54T112 64A52 52 0 0 0 60 12Z'),
  stroke(tone.sunDeep, 9, 'M60 66V94A12 12 0 0 0 84 94'),
);
