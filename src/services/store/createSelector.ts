import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';

/**
 * Replaces Redux Toolkit's `createSelector`, whose selectors remember every state with which they are called. These
 * remember only the last state, but still keep their results for any number of inputs.
 */
export const createSelector = createSelectorCreator({ memoize: weakMapMemoize, argsMemoize: lruMemoize });
