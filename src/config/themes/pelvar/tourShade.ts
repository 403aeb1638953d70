/** What the tour's screenshots are dimmed with, and the ground around them. */
export const tourShade = '#0E1633';
