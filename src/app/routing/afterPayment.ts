import { isPaymentRunningSelector } from '@/features/payments/state';
import { navigationRef, rootRouteParamsSelector, watchOwnSteps } from '@/services/navigation';
import type { AppStore } from '@/services/store';

import { LINK_DELAY } from './pendingLink';

const isOnResultPage = () => 'cannotGoBack' in rootRouteParamsSelector();

/**
 * Waits for the end of a payment that runs, and for the customer to leave the page that tells how it ended.
 * A link's page would change the purchase that is being paid for, or take that page's place unread. Gives what tells
 * whether she has gone on by herself since then; nothing when no payment runs.
 */
export async function afterPayment(store: AppStore) {
  const isPaying = () => isPaymentRunningSelector(store.getState());
  if (!isPaying()) return undefined;

  return new Promise<() => boolean>(resolve => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscriptions = [store.subscribe(look), navigationRef.addListener('state', look)];

    function look() {
      if (isPaying() || isOnResultPage()) {
        clearTimeout(timer);
        timer = undefined;
      } else {
        timer ??= setTimeout(end, LINK_DELAY, watchOwnSteps());
      }
    }

    function end(hasGoneOn: () => boolean) {
      subscriptions.forEach(unsubscribe => unsubscribe());
      resolve(hasGoneOn);
    }
  });
}
