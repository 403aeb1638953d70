import type { FormattedSubscription } from '@/platform';

type Line = FormattedSubscription;

/** The state of a line as the customer sees it. All lists, menus and pages use this one. */
export type LineState =
  | 'inUse'
  /** The plan has run out. A new plan turns the line on again, until its termination date. */
  | 'lineOff'
  | 'suspendedByCustomer'
  /** Only an agent can resume the line. */
  | 'suspendedByAgent'
  /** While a line is being suspended, nothing can be ordered for it. */
  | 'beingSuspendedByCustomer'
  | 'beingSuspendedByAgent'
  | 'ordered'
  /** The platform still lists the line, but the app ignores it. */
  | 'ended';

export function lineStateOf({ status, renewalStatus, suspensionReason }: Line): LineState {
  const who = suspensionReason === 'CUSTOMER' ? 'Customer' : 'Agent';
  if (status === 'ACTIVE') return renewalStatus === 'OFF' ? 'lineOff' : 'inUse';
  if (status === 'SUSPENDED') return `suspendedBy${who}`;
  if (status === 'PENDING_SUSPENDED') return `beingSuspendedBy${who}`;
  return status === 'TERMINATED' || status === 'CANCELLED' ? 'ended' : 'ordered';
}

export const isSubscriptionActive = ({ status }: Line) => status === 'ACTIVE';

export const isSubscriptionSuspended = ({ status }: Line) => status === 'SUSPENDED';

export const isSubscriptionLineON = (line: Line) => isSubscriptionActive(line) && line.renewalStatus === 'ON';

/** Whether the app can show the line's plan and usage, and the customer can order for it. */
export const isSubscriptionVisible = (line: Line) => isSubscriptionActive(line) || isSubscriptionSuspended(line);

/** A suspended line can be off too. */
export const isSubscriptionOFF = (line: Line) => isSubscriptionVisible(line) && line.renewalStatus === 'OFF';

/** Whether the line is in service, suspended or being suspended. */
export const isSubscriptionHeld = (line: Line) => isSubscriptionVisible(line) || line.status === 'PENDING_SUSPENDED';

export const hasSubscriptionEnded = (line: Line) => lineStateOf(line) === 'ended';

/** Whether the line is ordered but not in service yet. This includes a number on its way from another operator. */
export const isSubscriptionToActivate = ({ status, portability }: Line) =>
  status === 'CREATED' || (status === 'PENDING_ACTIVE' && Boolean(portability?.characteristics));

/** The line's own number, or the one that comes from another operator. */
export const phoneNumberOf = ({ line, portability }: Line) => line.number || portability?.characteristics.MSISDN;

export const hasBasePlan = ({ options }: Line) => options.some(({ type }) => type === 'DATA');

/** These passes are named like boosters, but aren't boosters. */
const DATA_PASSES = ['TZDATASP24H1GBCOVID19', 'TZDATASP1H2GBB40', 'TZDATASP1M20GBB40'];

export const hasBooster = ({ products }: Line) =>
  products.some(({ name }) => name.includes('TZDATA') && !DATA_PASSES.includes(name));
