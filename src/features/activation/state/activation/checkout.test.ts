import { storeAtCheckout } from '@test/activation';
import { withLocalPlatform } from '@test/localPlatform';
import { voucherApplied } from '@test/promotions';

import { confirmActivation } from './checkout';

withLocalPlatform();

interface Case {
  name: string;
  isEsim?: boolean;
  voucher?: [code: string, cents: number];
  amount: number;
  demandsBoost?: boolean;
}

test.each<Case>([
  { name: 'a SIM card', amount: 2500 },
  { name: 'an eSIM', isEsim: true, amount: 3030 },
  { name: 'a voucher worth more than the plan', voucher: ['BIG', 9000], amount: 0 },
  { name: 'the same with an eSIM', isEsim: true, voucher: ['BIG', 9000], amount: 0 },
  { name: 'a BOOST code', voucher: ['MYBOOST', 500], amount: 2000, demandsBoost: true },
])('confirming with $name asks for $amount', async ({ isEsim, voucher, amount, demandsBoost }) => {
  const store = await storeAtCheckout('dina', { isEsim });
  if (voucher) store.dispatch(voucherApplied(...voucher));

  const dispatch = jest.fn();
  confirmActivation()(dispatch, store.getState, undefined);

  const payment = demandsBoost && { type: 'START_EWALLET_ACTIVATION', payload: { channel: 'BOOST' } };
  expect(dispatch.mock.calls).toMatchObject([[{ type: 'CHECK_OUT', payload: { amount } }]]);
  expect(dispatch.mock.calls[0][0].payload.payment).toEqual(payment || undefined);
});
