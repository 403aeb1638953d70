import type { Fonts } from './fonts';

export const fonts: Fonts = {
  // The native projects contain the fonts (see app.config.ts), so they are there from the start.
  install() {},
};
