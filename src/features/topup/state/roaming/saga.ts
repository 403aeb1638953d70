import { call, put, select } from 'typed-redux-saga';

import { fetchRoamingBundles } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { navigate } from '@/services/navigation';
import { onEvery, whileReading } from '@/services/store';

import { addTopUpToSelection, initTopUp, topUpUsages } from '../topUps/actions';
import { buyRoamingPackage, setRoamingBundles, setRoamingCountry, setRoamingPackage } from './actions';
import { selectedRoamingPackageSelector } from './selectors';

function* setRoamingPackageSaga({ payload: { country, comesFromDashboard } }: ReturnType<typeof setRoamingPackage>) {
  yield* put(setRoamingCountry(country));
  navigate('roamingOffer', { comesFromDashboard });
}

function* buyRoamingPackageSaga() {
  const pass = yield* select(selectedRoamingPackageSelector);
  yield* put(initTopUp());
  yield* put(addTopUpToSelection(pass));
  yield* put(topUpUsages('rlh'));
}

function* fetchRoamingBundlesSaga() {
  yield* whileReading('roamingOffer', function* () {
    yield* put(setRoamingBundles(yield* call([velmora, 'getRoamingBundle'])));
  });
}

export function* roamingSaga() {
  yield* onEvery(setRoamingPackage, setRoamingPackageSaga);
  yield* onEvery(buyRoamingPackage, buyRoamingPackageSaga);
  yield* onEvery(fetchRoamingBundles, fetchRoamingBundlesSaga);
}
