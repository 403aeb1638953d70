import type { SheetScreen, Stage } from './types';

/** Makes a screen that is reached by these steps, one after the other. */
export const after = (...steps: ((stage: Stage) => Promise<unknown>)[]): SheetScreen => ({
  async reach(stage) {
    for (const step of steps) await step(stage);
  },
});
