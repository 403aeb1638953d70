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
  /** Adds the app's fonts to the page. Nothing needs to wait for them. */
  install: () => void;
}

/** The system's fonts, for use until the app's own have loaded. Scaled like this they take about the same room. */
const regularStandIn = { names: ['Arial', 'ArialMT', 'Liberation Sans', 'Roboto'], scale: 1.12 };
const boldStandIn = { names: ['Arial Bold', 'Arial-BoldMT', 'Liberation Sans Bold', 'Roboto Bold'], scale: 1.1 };

const ASCENT = 0.968;
const DESCENT = 0.251;

/** For a face that is a family of its own. Otherwise the browser would thicken it where bold text is wanted. */
const ANY_WEIGHT = '100 900';

// On iOS the app names one family and a weight, elsewhere a family for each face. The preview can run as either.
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
 * Returns three rules for the same face. The browser prefers the later ones, but loads their files only when a text
 * needs them. Until then it draws with the first rule, so texts appear at once and hardly move when the file arrives.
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
    // Load the two faces that every page needs now, during the splash, which has no text.
    for (const font of ['400 1em Montserrat', `700 1em ${platform.os === 'ios' ? 'Montserrat' : 'Montserrat_bold'}`]) {
      document.fonts.load(font).catch(() => undefined);
    }
  },
};
