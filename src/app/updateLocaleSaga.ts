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

/** Lets the cover fade in before the app goes away behind it. */
const COVER_TIME = 1000;

function* restart(isSignedIn: boolean) {
  yield* call(launchScreen.cover);
  yield* delay(COVER_TIME);
  // It begins on the first page, unlike a reload by the customer. Who isn't signed in yet still goes on afterwards.
  if (isSignedIn) showInAddress('');
  yield* call(launchScreen.restart);
}

/** Where nothing would keep the new language, and after a failure, it holds without the restart. */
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
    // The labels and the news would have come with the restart.
    ignoringFailure(refreshTranslation);
    if (yield* select(customerSelector)) yield* put(fetchDashboardContentData());
  });
}

export function* localizationSaga() {
  yield* onEvery(updateLocale, updateLocaleSaga, { survivesReset: true });
}
