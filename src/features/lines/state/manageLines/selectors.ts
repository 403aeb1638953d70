import type { RootState } from '@/services/store';

export const nextActionAfterSwapSIM = (state: RootState) => state.manageLines.nextAction;
