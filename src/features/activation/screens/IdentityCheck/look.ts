/** The check's place in an activation. A swap shows the same. */
export const CHECK_STEP = { step: 4, total: 5 };
