/** The colour that dims the tour's screenshots, and fills the space around them. */
export const tourShade = '#0E1633';
