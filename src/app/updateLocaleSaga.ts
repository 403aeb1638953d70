import { call, delay, put, select } from 'typed-redux-saga';

import { showInAddress } from '@/device/browser/addressBar';
import { getPreferenceDeviceId } from '@/device/phone/identity';
import { launchScreen } from '@/device/phone/launchScreen';
import { customerSelector } from '@/features/account/state';
import { setLocale, translator, updateLocale } from '@/i18n';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { flushPersistedState, onEvery, whileLoading } from '@/services/store';

/** Lets the cover fade in before the app goes away behind it. */
const COVER_TIME = 1000;

/** After a failure the new language stays, applied and stored; only the restart is left out. */
function* updateLocaleSaga({ payload }: ReturnType<typeof updateLocale>) {
  yield* whileLoading('updateLocale', function* () {
    try {
      yield* put(setLocale(payload.locale));
      const language = translator.locale;
      const customer = yield* select(customerSelector);
      const deviceId = yield* call(getPreferenceDeviceId);
      if (customer) yield* call([velmora, 'updateLocale'], { language, deviceId });

      yield* call(launchScreen.cover);
      yield* delay(COVER_TIME);
      yield* call(flushPersistedState);
      // It begins on the first page, unlike a reload by the customer. Who isn't signed in yet still goes on afterwards.
      if (customer) showInAddress('');
      yield* call(launchScreen.restart);
    } catch (error) {
      console.info('[saga] updateLocale', error);
      HandleErrorService.showToastError(error);
    }
  });
}

export function* localizationSaga() {
  yield* onEvery(updateLocale, updateLocaleSaga, { survivesReset: true });
}
