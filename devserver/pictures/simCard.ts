import { box, canvas, fill, letters, put, stroke, tone } from './shapes';

const [WIDTH, HEIGHT] = [856, 540];

/** Draws the bars of a real Code 128 barcode, as an SVG of its own that fills the given box. */
async function barcode(text: string, width: number, height: number) {
  // Loaded only now: it is large, and most tests never ask for a picture.
  const { toSVG } = await import('bwip-js/node');
  const place = `x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" preserveAspectRatio="none"`;
  return toSVG({ bcid: 'code128', text }).replace('<svg ', `<svg ${place} `);
}

const chip = [
  fill(tone.white, 'M-52-34H36L52-18V34H-52Z'),
  put({ x: -4 }, box('url(#sun)', 68, 48, 8), stroke(tone.sunDeep, 2, 'M-34-8H34M-34 8H34M-10-24V24M10-24V24')),
];

/** Draws the back of a SIM card's holder. The serial must be digits. */
export async function simCardPicture(serial: string, isOurs: boolean) {
  const middle = { x: WIDTH / 2, y: HEIGHT / 2 };
  return canvas(
    WIDTH,
    HEIGHT,
    put(middle, box(isOurs ? 'url(#blue)' : tone.coral, WIDTH, HEIGHT, 36), box(tone.white, 780, 270, 18)),
    put({ x: 92, y: 70 }, ...chip),
    put({ ...middle, y: middle.y - 24 }, await barcode(serial, 640, 140)),
    put({ ...middle, y: middle.y + 90 }, letters(tone.ink, 46, serial.replace(/(\d{4})(?=\d)/g, '$1 '))),
    put({ x: 710, y: 70 }, letters(tone.white, 34, 'SAMPLE')),
  );
}
