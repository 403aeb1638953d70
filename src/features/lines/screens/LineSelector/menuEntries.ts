export type MenuEntry = 'rename' | 'terminate' | 'unsuspendSIM' | 'suspendLostSIM' | 'orderReplacementSIM';

interface Row {
  isCurrent: boolean;
  isSuspended: boolean;
  customerIsLegacy: boolean;
}

/** Only the current line can be resumed. Any other may be reported lost, and the platform decides. */
export const menuEntriesOf = ({ isCurrent, isSuspended, customerIsLegacy }: Row): MenuEntry[] => [
  'rename',
  'terminate',
  isCurrent && isSuspended ? 'unsuspendSIM' : 'suspendLostSIM',
  ...(customerIsLegacy ? (['orderReplacementSIM'] as const) : []),
];
