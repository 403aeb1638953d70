import type { RootState } from '@/services/store';

export const SIMSerialNumberSelector = (state: RootState) => state.signUp.simCardScan.SIMSerialNumber;
export const isEsimSelector = (state: RootState) => state.signUp.simCardScan.isEsim;
export const lineOuidToActivateSelector = (state: RootState) => state.signUp.simCardScan.lineOuid;
export const SIMPrice = (state: RootState) => state.signUp.simCardScan.eSimPrice;
