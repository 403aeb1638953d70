import { checkIdStatus } from '@/features/account/state';
import { trackAnalyticsEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';
import { signedInStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

jest.mock('@/services/analytics');
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();

async function check(customer: string, prepare?: () => Promise<unknown>) {
  const store = await signedInStore(customer);
  await prepare?.();
  jest.clearAllMocks();
  Toast.hide();
  store.dispatch(checkIdStatus());
  await untilLoaded(store, 'checkIdStatus');
  return { routes: jest.mocked(navigate).mock.calls, events: jest.mocked(trackAnalyticsEvent).mock.calls.flat() };
}

test.each([
  ['aina', 'requiredToActivateSim', ['id_verification_success', 'ekyc_verification_success']],
  ['emir', 'idvVerificationFailed', ['id_verification_failed', 'ekyc_verification_fail']],
])("the verdict on %s's identity opens %s", async (customer, screen, events) => {
  expect(await check(customer)).toEqual({ routes: [['activate', { screen }]], events });
});

test('a customer who cannot be read gets a toast and no verdict', async () => {
  const outcome = await check('aina', () => local.control.answer({ path: 'private/v1/individual', status: 500 }));
  expect(outcome).toEqual({ routes: [], events: [] });
  expect(toastOutlet.current()?.error).toBe(true);
});
