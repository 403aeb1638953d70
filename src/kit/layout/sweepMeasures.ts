export const SWEEP = { duration: 1400, from: '-66.6%' } as const;

/** The strip is three times as wide as the bar and light only in its middle, so that its ends are never visible. */
export const strip = { position: 'absolute', top: 0, bottom: 0, left: 0, width: '300%' } as const;
