import { recordedOnly } from '../standIns/standIns';

export interface LayoutDirection {
  /** Takes effect at the next start. */
  forceRightToLeft: (isOn: boolean) => void;
}

export const layoutDirection: LayoutDirection = { forceRightToLeft: recordedOnly('layoutDirection.forceRightToLeft') };
