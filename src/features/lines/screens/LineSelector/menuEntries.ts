import type { LineState } from '@/features/dashboard/state';

export type MenuEntry =
  'rename' | 'terminate' | 'unsuspendSIM' | 'suspendLostSIM' | 'contactUs' | 'orderReplacementSIM';

/** Returns the menu of a line for which the customer can order. */
export const menuEntriesOf = (line: LineState, customerIsLegacy: boolean): MenuEntry[] => [
  'rename',
  'terminate',
  line === 'suspendedByCustomer' ? 'unsuspendSIM' : line === 'suspendedByAgent' ? 'contactUs' : 'suspendLostSIM',
  ...(customerIsLegacy ? (['orderReplacementSIM'] as const) : []),
];
