import type { FormattedSubscription } from '@/platform';

type Line = FormattedSubscription;

export const isSubscriptionActive = ({ status }: Line) => status === 'ACTIVE';

export const isSubscriptionSuspended = ({ status }: Line) => status === 'SUSPENDED';

export const isSubscriptionLineON = (line: Line) => isSubscriptionActive(line) && line.renewalStatus === 'ON';

export const isSubscriptionOFF = ({ renewalStatus }: Line) => renewalStatus === 'OFF';

export const isSubscriptionVisible = (line: Line) => isSubscriptionActive(line) || isSubscriptionSuspended(line);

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
