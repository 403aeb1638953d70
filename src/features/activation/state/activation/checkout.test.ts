import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { setPromotion } from '@/features/loyalty/state';
import { navigate } from '@/services/navigation';
import { pricedVoucher, storeAtCheckout } from '@test/activation';
import { withLocalPlatform } from '@test/localPlatform';

import { confirmActivation } from './checkout';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

withLocalPlatform();

const ACTIVATES = [{ type: 'SIGNUP_ACTIVATE_SIM' }];
const asks = (amount: number) => ({ type: 'SET_PAYMENT_AMOUNT', payload: { amount } });
const BOOST = { type: 'START_EWALLET_ACTIVATION', payload: { channel: 'BOOST' } };

interface Case {
  name: string;
  /** Dina has a card, Ben has none. The plan costs both 2500. */
  customer: string;
  isEsim?: boolean;
  wallet?: number;
  voucher?: [code: string, cents: number];
  starts: object[];
  opensChooser?: boolean;
}

test.each<Case>([
  { name: 'a registered card', customer: 'dina', starts: ACTIVATES },
  { name: 'nothing to pay with', customer: 'ben', starts: [asks(2500)], opensChooser: true },
  { name: 'a wallet that just covers it', customer: 'ben', isEsim: true, wallet: 3030, starts: ACTIVATES },
  {
    name: 'a wallet a cent short',
    customer: 'ben',
    isEsim: true,
    wallet: 3029,
    starts: [asks(3030)],
    opensChooser: true,
  },
  { name: 'a voucher worth more than the plan', customer: 'ben', voucher: ['BIG', 9000], starts: ACTIVATES },
  {
    name: 'the same with an eSIM',
    customer: 'ben',
    isEsim: true,
    voucher: ['BIG', 9000],
    starts: [asks(530)],
    opensChooser: true,
  },
  { name: 'a BOOST code, card or not', customer: 'dina', voucher: ['MYBOOST', 500], starts: [asks(2000), BOOST] },
  { name: 'a BOOST code that leaves nothing to pay', customer: 'ben', voucher: ['BOOST', 2500], starts: ACTIVATES },
])('confirming with $name', async ({ customer, isEsim, wallet, voucher, starts, opensChooser }) => {
  const store = await storeAtCheckout(customer, { isEsim });
  const held = store.getState().customer.data.wallet;
  if (held && wallet) store.dispatch(fetchCustomerWalletSuccess({ ...held, amount: wallet }));
  if (voucher) store.dispatch(setPromotion(pricedVoucher(...voucher)));
  jest.mocked(navigate).mockClear();

  const dispatch = jest.fn();
  confirmActivation()(dispatch, store.getState, undefined);

  expect(dispatch.mock.calls.flat()).toMatchObject(starts);
  const opened = jest.mocked(navigate).mock.calls.map(([, params]) => params?.screen);
  expect(opened).toEqual(opensChooser ? ['selectPaymentDuringActivation'] : []);
});
