import { call, delay, put, select } from 'typed-redux-saga';

import { showInAddress } from '@/device/browser/addressBar';
import { ignoringFailure } from '@/device/outcomes';
import { getPreferenceDeviceId } from '@/device/phone/identity';
import { launchScreen } from '@/device/phone/launchScreen';
import { customerSelector } from '@/features/account/state';
import { fetchDashboardContentData } from '@/features/dashboard/state';
import { refreshTranslation, setLocale, translator, updateLocale } from '@/i18n';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { flushPersistedState, onEvery, whileLoading } from '@/services/store';

/** In milliseconds. The cover fades in before the app restarts behind it. */
const COVER_TIME = 1000;

function* restart(isSignedIn: boolean) {
  yield* call(launchScreen.cover);
  yield* delay(COVER_TIME);
  // A signed-in customer starts on the first page. Otherwise the address stays, as it names the page to open.
  if (isSignedIn) showInAddress('');
  yield* call(launchScreen.restart);
}

/** Changes the language and restarts the app, but only if the language could be stored and nothing has failed. */
function* updateLocaleSaga({ payload }: ReturnType<typeof updateLocale>) {
  yield* whileLoading('updateLocale', function* () {
    try {
      yield* put(setLocale(payload.locale));
      const language = translator.locale;
      const customer = yield* select(customerSelector);
      const deviceId = yield* call(getPreferenceDeviceId);
      if (customer) yield* call([velmora, 'updateLocale'], { language, deviceId });
      if (yield* call(flushPersistedState)) return yield* restart(Boolean(customer));
    } catch (error) {
      console.info('[saga] updateLocale', error);
      HandleErrorService.showToastError(error);
    }
    // Without the restart, the labels and the news must be read again in the new language.
    ignoringFailure(refreshTranslation);
    if (yield* select(customerSelector)) yield* put(fetchDashboardContentData());
  });
}

export function* localizationSaga() {
  yield* onEvery(updateLocale, updateLocaleSaga, { survivesReset: true });
}
