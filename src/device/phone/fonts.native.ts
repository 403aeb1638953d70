import type { Fonts } from './fonts';

export const fonts: Fonts = {
  // The faces are built into the native projects (app.config.ts), so they are there before the first draw.
  install() {},
};
