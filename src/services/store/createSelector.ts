import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';

/**
 * The toolkit's own files every state that it is called with, at each action and for each selector on screen.
 * This one remembers only the last state. Results are still kept for any number of inputs.
 */
export const createSelector = createSelectorCreator({ memoize: weakMapMemoize, argsMemoize: lruMemoize });
