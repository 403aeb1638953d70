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
 * Fills the response cache with the answers that the first dashboard needs. Returns whether all of them have come.
 * Never throws and shows no error: the dashboard's own load requests missing answers again, and handles a refused token.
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
