import { deeplinkParamsSelector, deeplinkSelector, setDeeplink } from '@/features/dashboard/state';
import { isCustomerPayingSelector } from '@/features/payments/state';
import { t } from '@/i18n';
import { tokenSession } from '@/platform';
import { arePagesHeld, resetToWelcomeScreen, whenPagesAreFree } from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';
import { Toast } from '@/services/toast';

/** The ended session that stays open until a running purchase or change of a line is over, if any. */
let leaving: number | undefined;

function leave({ dispatch, getState }: AppStore, text: string) {
  const link = deeplinkSelector(getState());
  const params = deeplinkParamsSelector(getState());
  dispatch(resetCustomerData());
  // The link that started the app waits for the next sign-in, as it does if the app starts without a session.
  if (link) dispatch(setDeeplink(link, params));
  dispatch(resetToWelcomeScreen());
  Toast.showFailure(text, t('sessionEnded.title'));
}

/** Signs the customer out after the platform has ended her session. A running purchase first shows how it ended. */
export async function leaveLostSession(store: AppStore) {
  const session = tokenSession();
  if (session === leaving) return;
  // Signs out at once, so that the workers whose requests were refused show no errors of their own.
  if (!arePagesHeld()) return leave(store, t('sessionEnded.text'));

  leaving = session;
  // A change of a line holds the pages too, but is no purchase.
  const isPaying = isCustomerPayingSelector(store.getState());
  await whenPagesAreFree();
  if (session === tokenSession()) leave(store, t(isPaying ? 'sessionEnded.duringPurchase' : 'sessionEnded.text'));
}
