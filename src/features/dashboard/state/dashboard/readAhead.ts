import { platform } from '@/device/platform';
import { velmora, type RequestContext } from '@/platform';

import { isSubscriptionVisible } from '../subscriptions/predicates';

const quietly: RequestContext = { bypassUnauthorizedRequestCheck: true };

async function readFirstLine() {
  const first = (await velmora.getSubscriptions(quietly)).find(isSubscriptionVisible);
  if (!first?.line.number) return;
  await Promise.all([velmora.getUsages(first.line.number, quietly), velmora.getNextPlan(first.id, quietly)]);
}

/**
 * Fills the response cache with what the first dashboard will ask for. It stores nothing, shows nothing and never
 * fails: the load proper asks again for whatever is missing, and deals with a refused token.
 */
export async function readDashboardAhead() {
  await Promise.allSettled([
    velmora.getCustomer(quietly),
    readFirstLine(),
    platform.isPhone && velmora.getLoyaltyBalances(quietly),
  ]);
}
