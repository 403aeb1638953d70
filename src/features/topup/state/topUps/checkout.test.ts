import { storeWithLines } from '@test/lines';

import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { paymentAmountSelector, purchaseCredited, setPaymentAmount } from '@/features/payments/state';
import { lessPromotion } from '@/features/plans/state';
import { isLoadingSelector, setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';

import { buyOrChoosePayment } from '..';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const PRICE = 1000;

it.each<[string, { voucher?: number; wallet: number; isPass?: boolean; wasPaid?: boolean }, number | 'at once']>([
  ['a wallet that just holds the price', { wallet: 1000 }, 'at once'],
  ['a wallet one cent short', { wallet: 999 }, 1000],
  ['a voucher below the price', { voucher: 800, wallet: 0 }, 200],
  ['a wallet that holds the rest', { voucher: 800, wallet: 200 }, 'at once'],
  ['a wallet that holds only the rest of a pass', { voucher: 800, wallet: 200, isPass: true }, 200],
  ['the rest of a pass paid before', { voucher: 800, wallet: 200, isPass: true, wasPaid: true }, 'at once'],
  ['a voucher at the price of a pass', { voucher: 1000, wallet: 0, isPass: true }, 'at once'],
  ['a voucher above the price of a pass', { voucher: 1500, wallet: 0, isPass: true }, 'at once'],
])('with %s', (_, { voucher, wallet, isPass, wasPaid }, expected) => {
  jest.mocked(navigate).mockClear();
  const store = storeWithLines();
  store.dispatch(fetchCustomerWalletSuccess({ amount: wallet }));
  if (wasPaid) store.dispatch(purchaseCredited());

  // Any action that leaves a trace stands in for the purchase.
  const purchase = setLoading('topUpConfirmation', true);
  const total = lessPromotion(PRICE, voucher);
  store.dispatch(
    buyOrChoosePayment({ total, mustCover: isPass ? PRICE : undefined, purchase, chooser: 'selectPaymentDuringTopUp' }),
  );

  const isAtOnce = expected === 'at once';
  expect(isLoadingSelector(store.getState(), 'topUpConfirmation')).toBe(isAtOnce);
  expect(jest.mocked(navigate).mock.calls).toEqual(isAtOnce ? [] : [['selectPaymentDuringTopUp']]);
  if (!isAtOnce) expect(paymentAmountSelector(store.getState())).toBe(expected);
});

it.each([
  ['buys nothing', PRICE],
  ["leaves that payment's amount alone", 0],
])('while another payment runs, it %s', (_, wallet) => {
  jest.mocked(navigate).mockClear();
  const store = storeWithLines();
  store.dispatch(fetchCustomerWalletSuccess({ amount: wallet }));
  store.dispatch(setPaymentAmount(5000));
  store.dispatch(setLoading('confirmPayment', true));
  const purchase = setLoading('topUpConfirmation', true);

  store.dispatch(buyOrChoosePayment({ total: PRICE, purchase, chooser: 'selectPaymentDuringTopUp' }));

  expect(isLoadingSelector(store.getState(), 'topUpConfirmation')).toBe(false);
  expect(navigate).not.toHaveBeenCalled();
  expect(paymentAmountSelector(store.getState())).toBe(5000);
});
