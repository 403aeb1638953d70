export const SWEEP = { duration: 1400, from: '-66.6%' } as const;

/** Three times as wide as the bar and lit in its middle, so that its ends never come into view. */
export const strip = { position: 'absolute', top: 0, bottom: 0, left: 0, width: '300%' } as const;
