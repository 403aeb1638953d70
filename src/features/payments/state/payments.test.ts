import { toastOutlet } from '@/services/toast';
import { signedInStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { fetchPayments, formatEmailNumber, paymentsSelector, togglePaymentItem } from '.';

const local = withLocalPlatform();

it('loads the history, lists the payments that have ended, and unfolds one at a time', async () => {
  const store = await signedInStore('aina');
  store.dispatch(fetchPayments());
  await untilLoaded(store, 'refreshPaymentsHistory');

  const requests = paymentsSelector(store.getState()).flatMap(({ paymentRequests }) => paymentRequests.slice(0, 1));
  expect(new Set(requests.map(({ status }) => status))).toEqual(new Set(['DONE', 'REJECTED']));
  expect(store.getState().payment.history.length).toBeGreaterThan(requests.length);

  store.dispatch(togglePaymentItem(requests[1]?.transactionId ?? ''));
  const unfolded = paymentsSelector(store.getState()).filter(({ folded }) => !folded);
  expect(unfolded.map(({ paymentRequests }) => paymentRequests[0])).toEqual([requests[1]]);
});

it.each([true, false])('keeps quiet about a failure only when asked to (silent: %s)', async silent => {
  const store = await signedInStore('aina');
  await local.control.answer({ path: 'paymentRequest', status: 500 });
  store.dispatch(fetchPayments({ silent }));
  await untilLoaded(store, 'refreshPaymentsHistory');
  expect(toastOutlet.current() === null).toBe(silent);
});

it.each([
  ['ainarahman@example.com', '*******man@example.com'],
  ['al@example.com', '*******al@example.com'],
  ['', ''],
])('masks "%s" as "%s"', (email, masked) => {
  expect(formatEmailNumber(email)).toBe(masked);
});
