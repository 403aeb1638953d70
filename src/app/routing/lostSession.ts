import { deeplinkParamsSelector, deeplinkSelector, setDeeplink } from '@/features/dashboard/state';
import { isCustomerPayingSelector } from '@/features/payments/state';
import { t } from '@/i18n';
import { tokenSession } from '@/platform';
import { arePagesHeld, resetToWelcomeScreen, whenPagesAreFree } from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';
import { Toast } from '@/services/toast';

/** The one whose end waits to be told. */
let leaving: number | undefined;

function leave({ dispatch, getState }: AppStore, text: string) {
  const link = deeplinkSelector(getState());
  const params = deeplinkParamsSelector(getState());
  dispatch(resetCustomerData());
  // The link that started the app waits for the next sign-in, as it does where no session was left.
  if (link) dispatch(setDeeplink(link, params));
  dispatch(resetToWelcomeScreen());
  Toast.showFailure(text, t('sessionEnded.title'));
}

/** For a session that has ended without the customer's doing. A purchase that still runs first tells its own end. */
export async function leaveLostSession(store: AppStore) {
  const session = tokenSession();
  if (session === leaving) return;
  // At once, so that the workers whose requests were refused tell no failures of their own.
  if (!arePagesHeld()) return leave(store, t('sessionEnded.text'));

  leaving = session;
  // Pages are held for a change of a line, too.
  const isPaying = isCustomerPayingSelector(store.getState());
  await whenPagesAreFree();
  if (session === tokenSession()) leave(store, t(isPaying ? 'sessionEnded.duringPurchase' : 'sessionEnded.text'));
}
