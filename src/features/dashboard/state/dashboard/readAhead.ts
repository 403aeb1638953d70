import { platform } from '@/config/platform';
import { velmora, type RequestContext } from '@/platform';

import { isSubscriptionVisible } from '../subscriptions/predicates';

const quietly: RequestContext = { bypassUnauthorizedRequestCheck: true, isAhead: true };

async function readFirstLine() {
  const first = (await velmora.getSubscriptions(quietly)).find(isSubscriptionVisible);
  const number = first?.line.number;
  if (!number) return;
  await Promise.all([
    velmora.getUsages(number, quietly),
    velmora.getNextPlan(first.id, quietly),
    velmora.getAvailableTopUps(number, quietly),
  ]);
}

/**
 * Fills the response cache with what the first dashboard will ask for, and tells whether all of it has come. It stores
 * nothing, shows nothing and never fails: the load proper asks again for whatever is missing, and deals with a refused
 * token.
 */
export async function readDashboardAhead() {
  const reads = await Promise.allSettled([
    velmora.getCustomer(quietly),
    readFirstLine(),
    platform.isPhone && velmora.getLoyaltyBalances(quietly),
    platform.isPhone && velmora.getResourceDeliveries(quietly),
  ]);
  return reads.every(({ status }) => status === 'fulfilled');
}
