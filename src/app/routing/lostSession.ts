import { t } from '@/i18n';
import { tokenSession } from '@/platform';
import { arePagesHeld, resetToWelcomeScreen, whenPagesAreFree } from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';
import { Toast } from '@/services/toast';

/** The one whose end waits to be told. */
let leaving: number | undefined;

function leave({ dispatch }: AppStore, text: string) {
  dispatch(resetCustomerData());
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
  await whenPagesAreFree();
  if (session === tokenSession()) leave(store, t('sessionEnded.duringPurchase'));
}
