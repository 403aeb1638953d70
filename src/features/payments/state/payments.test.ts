import { fetchCustomer } from '@/features/account/state';
import { errorSelector } from '@/services/loadingStatus';
import { toastOutlet } from '@/services/toast';
import { signedInStore, until, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import {
  fetchPayments,
  formatEmailNumber,
  formatPaymentMeanInfo,
  getEmailStatement,
  paymentsSelector,
  togglePaymentItem,
} from '.';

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

it.each([
  [4, 1],
  [6, 2],
])('a list that opens %d s after a read finds %d reads in all', async (seconds, reads) => {
  const store = await signedInStore('aina');
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start);
  store.dispatch(fetchPayments({ unlessJustRead: true }));
  await untilLoaded(store, 'refreshPaymentsHistory');
  clock.mockReturnValue(start + seconds * 1000);
  store.dispatch(fetchPayments({ unlessJustRead: true }));
  await untilLoaded(store, 'refreshPaymentsHistory');
  clock.mockRestore();
  expect(await local.control.requests('/paymentRequest')).toHaveLength(reads);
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

it.each([
  ['4111222233334444', '4111 XXXX XXXX 4444'],
  ['378282246310005', '3782 XXXX XXXX 0005'],
  ['6200111122223333444', '6200 XXXX XXXX 3444'],
  ['41112222', '4111 XXXX XXXX'],
  [undefined, ''],
])('shows the card %s as "%s"', (cardNumber, shown) => {
  expect(formatPaymentMeanInfo({ cardNumber, expirationDate: '1230', cardType: 'Visa' })).toEqual({
    cardNumber: shown,
    expirationDate: '12/30',
    email: '',
    cardType: 'Visa',
  });
});

describe('a statement', () => {
  async function askForStatement(endTime?: string) {
    const store = await signedInStore('aina');
    store.dispatch(fetchCustomer());
    await until(store, state => state.customer.data.ouid);
    store.dispatch(getEmailStatement('02/03/2025 00:00:00.000', endTime));
    await untilLoaded(store, 'triggerEmailStatement');
    return store.getState();
  }

  it("covers the period on the device's clock, day before month", async () => {
    await askForStatement('04/03/2025 23:59:59.999');
    const sent = JSON.stringify((await local.control.orders())[0]?.order);
    expect(sent).toContain(String(new Date(2025, 2, 2).getTime()));
    expect(sent).toContain(String(new Date(2025, 2, 5).getTime() - 1));
    expect(await local.control.mails()).toMatchObject([{ kind: 'statement' }]);
  });

  it.each([
    ['TOO_MANY_TRANSACTION_HISTORY', 'TOO_MANY_TRANSACTION_HISTORY'],
    ['ANYTHING_ELSE', 'OPPS'],
  ])('that is refused with %s stores "%s" for its page', async (code, stored) => {
    await local.control.nextOrder({ codes: [code] });
    expect(errorSelector(await askForStatement(), 'emailStatement')).toBe(stored);
  });
});
