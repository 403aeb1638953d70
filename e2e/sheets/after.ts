import type { SheetScreen, Stage } from './types';

/** Takes the steps in turn. */
export const after = (...steps: ((stage: Stage) => Promise<unknown>)[]): SheetScreen => ({
  async reach(stage) {
    for (const step of steps) await step(stage);
  },
});
