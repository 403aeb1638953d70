import ranges from '@fontsource/montserrat/unicode.json';

import { platform } from '@/config/platform';

type Files = Record<'latin' | 'extended', string>;

const regular: Files = {
  latin: require('@fontsource/montserrat/files/montserrat-latin-400-normal.woff2'),
  extended: require('@fontsource/montserrat/files/montserrat-latin-ext-400-normal.woff2'),
};
const italic: Files = {
  latin: require('@fontsource/montserrat/files/montserrat-latin-400-italic.woff2'),
  extended: require('@fontsource/montserrat/files/montserrat-latin-ext-400-italic.woff2'),
};
const light: Files = {
  latin: require('@fontsource/montserrat/files/montserrat-latin-300-normal.woff2'),
  extended: require('@fontsource/montserrat/files/montserrat-latin-ext-300-normal.woff2'),
};
const semibold: Files = {
  latin: require('@fontsource/montserrat/files/montserrat-latin-600-normal.woff2'),
  extended: require('@fontsource/montserrat/files/montserrat-latin-ext-600-normal.woff2'),
};
const bold: Files = {
  latin: require('@fontsource/montserrat/files/montserrat-latin-700-normal.woff2'),
  extended: require('@fontsource/montserrat/files/montserrat-latin-ext-700-normal.woff2'),
};

export interface Fonts {
  /** Makes the app's font families known. Nothing needs to wait for it. */
  install: () => void;
}

/** Fonts that the system has, and by how much they must grow to take the room of the app's own. */
const regularStandIn = { names: ['Arial', 'ArialMT', 'Liberation Sans', 'Roboto'], scale: 1.12 };
const boldStandIn = { names: ['Arial Bold', 'Arial-BoldMT', 'Liberation Sans Bold', 'Roboto Bold'], scale: 1.1 };

const ASCENT = 0.968;
const DESCENT = 0.251;

/** Keeps the browser from thickening a face that is a family of its own. */
const ANY_WEIGHT = '100 900';

// The iOS form asks for one family by weight, the others for one family per face; the preview can be either.
const faces = [
  { family: 'Montserrat', files: light, weight: '300', standIn: regularStandIn },
  { family: 'Montserrat', files: regular, weight: '400', standIn: regularStandIn },
  { family: 'Montserrat', files: semibold, weight: '600', standIn: boldStandIn },
  { family: 'Montserrat', files: bold, weight: '700', standIn: boldStandIn },
  { family: 'Montserrat', files: italic, weight: '400', style: 'italic', standIn: regularStandIn },
  { family: 'Montserrat_light', files: light, weight: ANY_WEIGHT, standIn: regularStandIn },
  { family: 'Montserrat_bold', files: bold, weight: ANY_WEIGHT, standIn: boldStandIn },
  { family: 'Montserrat_italic', files: italic, weight: ANY_WEIGHT, style: 'italic', standIn: regularStandIn },
];

const percent = (share: number) => `${(share * 100).toFixed(2)}%`;

/**
 * Rules with one name: the browser prefers the later ones, fetches a file when a text first needs a letter of it, and
 * draws with the first rule until then. So texts show at once and hardly move when the file arrives.
 */
function rulesOf({ family, files, weight, style = 'normal', standIn: { names, scale } }: (typeof faces)[number]) {
  const face = `font-family: ${family}; font-weight: ${weight}; font-style: ${style}; font-display: swap`;
  const metrics = `size-adjust: ${percent(scale)}; ascent-override: ${percent(ASCENT / scale)}; descent-override: ${percent(DESCENT / scale)}; line-gap-override: 0%`;
  return `
    @font-face { ${face}; src: ${names.map(name => `local("${name}")`).join(', ')}; ${metrics} }
    @font-face { ${face}; src: url("${files.extended}"); unicode-range: ${ranges['latin-ext']} }
    @font-face { ${face}; src: url("${files.latin}"); unicode-range: ${ranges.latin} }`;
}

export const fonts: Fonts = {
  install() {
    if (!platform.isBrowser) return;
    const sheet = document.createElement('style');
    sheet.textContent = faces.map(rulesOf).join('');
    document.head.append(sheet);
    // The splash has no text, so its seconds are free for the two faces that every page needs.
    for (const font of ['400 1em Montserrat', `700 1em ${platform.os === 'ios' ? 'Montserrat' : 'Montserrat_bold'}`]) {
      document.fonts.load(font).catch(() => undefined);
    }
  },
};
