import { isPaymentRunningSelector } from '@/features/payments/state';
import { navigationRef, rootRouteParamsSelector } from '@/services/navigation';
import type { AppStore } from '@/services/store';

import { LINK_DELAY } from './pendingLink';

const isOnResultPage = () => 'cannotGoBack' in rootRouteParamsSelector();

/**
 * Waits for the end of a payment that runs, and for the customer to leave the page that tells how it ended.
 * A link's page would change the purchase that is being paid for, or take that page's place unread.
 */
export async function afterPayment(store: AppStore) {
  const isPaying = () => isPaymentRunningSelector(store.getState());
  if (!isPaying()) return;

  await new Promise<void>(resolve => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscriptions = [store.subscribe(look), navigationRef.addListener('state', look)];

    function look() {
      if (isPaying() || isOnResultPage()) {
        clearTimeout(timer);
        timer = undefined;
      } else {
        timer ??= setTimeout(end, LINK_DELAY);
      }
    }

    function end() {
      subscriptions.forEach(unsubscribe => unsubscribe());
      resolve();
    }
  });
}
