import { platform } from './platform';

const regular: string = require('@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf');
const italic: string = require('@expo-google-fonts/montserrat/400Regular_Italic/Montserrat_400Regular_Italic.ttf');
const light: string = require('@expo-google-fonts/montserrat/300Light/Montserrat_300Light.ttf');
const semibold: string = require('@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf');
const bold: string = require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf');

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
  { family: 'montserrat', file: light, weight: '300', standIn: regularStandIn },
  { family: 'montserrat', file: regular, weight: '400', standIn: regularStandIn },
  { family: 'montserrat', file: semibold, weight: '600', standIn: boldStandIn },
  { family: 'montserrat', file: bold, weight: '700', standIn: boldStandIn },
  { family: 'montserrat', file: italic, weight: '400', style: 'italic', standIn: regularStandIn },
  { family: 'montserrat_light', file: light, weight: ANY_WEIGHT, standIn: regularStandIn },
  { family: 'montserrat_bold', file: bold, weight: ANY_WEIGHT, standIn: boldStandIn },
  { family: 'montserrat_italic', file: italic, weight: ANY_WEIGHT, style: 'italic', standIn: regularStandIn },
];

const percent = (share: number) => `${(share * 100).toFixed(2)}%`;

/**
 * Two rules with one name: the browser prefers the later, fetches its file when a text first needs it, and draws with
 * the earlier until then. So texts show at once and hardly move when the file arrives.
 */
function rulesOf({ family, file, weight, style = 'normal', standIn: { names, scale } }: (typeof faces)[number]) {
  const face = `font-family: ${family}; font-weight: ${weight}; font-style: ${style}; font-display: swap`;
  const metrics = `size-adjust: ${percent(scale)}; ascent-override: ${percent(ASCENT / scale)}; descent-override: ${percent(DESCENT / scale)}; line-gap-override: 0%`;
  return `
    @font-face { ${face}; src: ${names.map(name => `local("${name}")`).join(', ')}; ${metrics} }
    @font-face { ${face}; src: url("${file}") }`;
}

export const fonts: Fonts = {
  install() {
    if (!platform.isBrowser) return;
    const sheet = document.createElement('style');
    sheet.textContent = faces.map(rulesOf).join('');
    document.head.append(sheet);
    // The splash has no text, so its seconds are free for the two faces that every page needs.
    for (const weight of [400, 700]) document.fonts.load(`${weight} 1em montserrat`).catch(() => undefined);
  },
};
