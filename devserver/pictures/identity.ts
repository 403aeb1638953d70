// Specimens for the identity check. They imitate no country's real documents.
import { box, canvas, letters, man, put, stroke, tone, woman } from './shapes';

/**
 * The background colour of each specimen. The colour survives the camera and the cropping, so the platform recognises a
 * specimen by it.
 */
export const grounds = {
  document: { card: '#BFE3F7', passport: '#F5C6DC', licence: '#C9EBA8', blurred: '#B4B4EE' },
  // Keep "same" last: the colour of its wall also shows around the other two faces, and the first match counts.
  face: { other: '#19B59B', dark: '#2E1F66', same: '#DDE6EE' },
};

export type DocumentSpecimen = keyof typeof grounds.document;
export type FaceSpecimen = keyof typeof grounds.face;

/** The size of a document, with the proportions of the frame on the capture page. */
const CARD = { width: 856, height: 600 };

function documentPicture(ground: string, title: string, { blur = 0, footer = '' } = {}) {
  const { width, height } = CARD;
  const middle = { x: width / 2, y: height / 2 };
  const printed = [
    put({ ...middle, y: 100 }, letters(tone.ink, 46, title)),
    `<svg x="52" y="156" width="230" height="300" viewBox="15 0 230 300"><rect x="15" width="230" height="300" fill="${tone.white}"/>${man}</svg>`,
    put({ opacity: 0.55 }, stroke(tone.ink, 18, 'M340 180h420M340 250h290M340 360h440M340 430h230')),
    put({ ...middle, y: 536 }, letters(tone.ink, 36, footer || '000000-00-0000')),
    put({ ...middle, turn: -16, opacity: 0.8 }, letters('#D92D20', 150, 'SAMPLE')),
  ];
  return canvas(
    width,
    height,
    put(middle, box(ground, width, height, 30)),
    `<filter id="blur"><feGaussianBlur stdDeviation="${blur}"/></filter>`,
    `<g${blur ? ' filter="url(#blur)"' : ''}>${printed.join('')}</g>`,
  );
}

/**
 * Draws a face in the middle, as large as the outline on the selfie page. The person fades into the wall at the edges.
 */
function facePicture(ground: string, person: string, light = 1) {
  return canvas(
    600,
    1000,
    '<radialGradient id="fade"><stop offset=".78" stop-color="#fff"/><stop offset="1"/></radialGradient>',
    '<mask id="oval"><rect width="600" height="1000" fill="url(#fade)"/></mask>',
    `<g mask="url(#oval)">${put({ x: 300, y: 500 }, box(ground, 600, 1000, 0))}`,
    `${put({ x: 300 - 130 * 2.7, y: 500 - 116 * 2.7, scale: 2.7, opacity: light }, person)}</g>`,
  );
}

export const identityPictures: Record<`${DocumentSpecimen | FaceSpecimen}.png`, string> = {
  'card.png': documentPicture(grounds.document.card, 'IDENTITY CARD'),
  'passport.png': documentPicture(grounds.document.passport, 'PASSPORT', {
    footer: `P${'&lt;'.repeat(6)}SAMPLE${'&lt;'.repeat(16)}`,
  }),
  'licence.png': documentPicture(grounds.document.licence, 'DRIVING LICENCE', { footer: 'CLASS B, D' }),
  'blurred.png': documentPicture(grounds.document.blurred, 'IDENTITY CARD', { blur: 11 }),
  'same.png': facePicture(grounds.face.same, man),
  'other.png': facePicture(grounds.face.same, woman.replace(tone.sunDeep, grounds.face.other)),
  'dark.png': facePicture(grounds.face.dark, man, 0.3),
};
