import { put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import {
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  extractIddZone,
  type selectUsage,
} from '@/features/dashboard/state';
import { navigate } from '@/services/navigation';

import { goToInternationalTopUpOfZone } from './actions';

/** Opens the page that sells more of the allowance that the customer has tapped. */
export function* selectUsageSaga({ payload: { usage } }: ReturnType<typeof selectUsage>) {
  // With the setting off, a tap should open a usage history, which the app doesn't have.
  if (!AppConfig.skipYourUsagePage) return;
  if (!(yield* select(canChangePlanOrOptionsOfCurrentSubscriptionSelector))) return;

  const label = usage?.label ?? '';
  const zone = extractIddZone(label);
  if (zone) yield* put(goToInternationalTopUpOfZone(zone));
  else navigate(label.includes('IDD') ? 'international' : 'booster');
}
