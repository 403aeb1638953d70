import type { FormattedSubscription } from '@/platform';

type Line = FormattedSubscription;

/** What a line is to its customer. Lists, menus and pages take it from here, each for its own line. */
export type LineState =
  | 'inUse'
  /** Its plan has run out. Another one turns it on again, until its number is lost. */
  | 'lineOff'
  | 'suspendedByCustomer'
  /** Only an agent resumes it. */
  | 'suspendedByAgent'
  /** These two take no order until that has ended. */
  | 'beingSuspendedByCustomer'
  | 'beingSuspendedByAgent'
  | 'ordered'
  /** Counts as no line, though the platform goes on listing it. */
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

/** Such a line has a plan and its usage to show, and takes orders. */
export const isSubscriptionVisible = (line: Line) => isSubscriptionActive(line) || isSubscriptionSuspended(line);

/** A suspended line can be off too. */
export const isSubscriptionOFF = (line: Line) => isSubscriptionVisible(line) && line.renewalStatus === 'OFF';

/** The customer has this line, whatever can be done with it now. */
export const isSubscriptionHeld = (line: Line) => isSubscriptionVisible(line) || line.status === 'PENDING_SUSPENDED';

export const hasSubscriptionEnded = (line: Line) => lineStateOf(line) === 'ended';

/** Ordered but not in service yet; a number that is being ported in counts until it has arrived. */
export const isSubscriptionToActivate = ({ status, portability }: Line) =>
  status === 'CREATED' || (status === 'PENDING_ACTIVE' && Boolean(portability?.characteristics));

/** The line's own number, or the one that is being ported in. */
export const phoneNumberOf = ({ line, portability }: Line) => line.number || portability?.characteristics.MSISDN;

export const hasBasePlan = ({ options }: Line) => options.some(({ type }) => type === 'DATA');

/** Named like boosters, but they are none. */
const DATA_PASSES = ['TZDATASP24H1GBCOVID19', 'TZDATASP1H2GBB40', 'TZDATASP1M20GBB40'];

export const hasBooster = ({ products }: Line) =>
  products.some(({ name }) => name.includes('TZDATA') && !DATA_PASSES.includes(name));
