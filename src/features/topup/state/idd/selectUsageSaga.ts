import { put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import {
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  extractIddZone,
  type selectUsage,
} from '@/features/dashboard/state';
import { navigate } from '@/services/navigation';

import { goToInternationalTopUpOfZone } from './actions';

/** Leads to where more of the tapped allowance can be bought. */
export function* selectUsageSaga({ payload: { usage } }: ReturnType<typeof selectUsage>) {
  // With the setting off a tap is meant for a page of usage history, which the app doesn't have.
  if (!AppConfig.skipYourUsagePage) return;
  if (!(yield* select(canChangePlanOrOptionsOfCurrentSubscriptionSelector))) return;

  const label = usage?.label ?? '';
  const zone = extractIddZone(label);
  if (zone) yield* put(goToInternationalTopUpOfZone(zone));
  else navigate(label.includes('IDD') ? 'international' : 'booster');
}
