import { fetchDashboardData, selectSubscription } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { errorTitleSelector } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { signedInStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { unsuspendLine } from './actions';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();

beforeEach(() => void jest.spyOn(console, 'info').mockImplementation());

const answerWith = (answer: object) => () => local.control.answer({ path: 'v1/productOrder', ...answer });

test.each<[string, (store: AppStore) => unknown]>([
  ['the platform refuses it', () => local.control.nextOrder({ codes: ['SUSPENDED_BY_OPERATOR'] })],
  ['the platform is down', answerWith({ status: 500 })],
  ['the answer has no list of errors', answerWith({ status: 200, body: { status: 'VALIDATED', uuid: 'u' } })],
  ['no line is current', store => store.dispatch(selectSubscription(null))],
])('resuming a line ends on the failure page, unpolled, when %s', async (_, spoil) => {
  const store = await signedInStore('jia');
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  await spoil(store);

  store.dispatch(unsuspendLine());
  await untilLoaded(store, 'unsuspendSuccess');

  expect(errorTitleSelector(store.getState(), 'suspendSwapTerminateLine')).toBe(
    t('Dashboard.Unsuspension.failureTitle'),
  );
  expect(navigate).toHaveBeenLastCalledWith('unsuspendSuccess', expect.objectContaining({ cannotGoBack: true }));
  expect(await local.control.requests('sandBoxUuid')).toEqual([]);
});

afterEach(() => jest.clearAllMocks());
