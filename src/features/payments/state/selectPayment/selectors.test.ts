import type { RootState } from '@/services/store';
import { appStore } from '@test/appStore';

import { canCreditFromMeanSelector, canSkipSelectPayment } from '..';

interface Holdings {
  card?: boolean;
  wallet?: number;
  points?: number;
}

async function stateWith({ card, wallet, points = 0 }: Holdings): Promise<RootState> {
  const state = (await appStore()).getState();
  const data = {
    ouid: '1',
    paymentMeans: card ? [{ type: 'BRAINTREE' }] : [],
    wallet: wallet === undefined ? undefined : { amount: wallet },
  };
  return {
    ...state,
    customer: { ...state.customer, data },
    loyalty: { ...state.loyalty, balance: [{ unit: 'MYR_LOYALTY', balance: points }] },
  };
}

it.each<[Holdings, number, boolean]>([
  [{}, 0, true],
  [{}, -300, true],
  [{}, 0.4, true],
  [{}, 1, false],
  [{ card: true }, 99_999, true],
  [{ wallet: 1272 }, 1272, true],
  [{ wallet: 1272 }, 1272.3, true],
  [{ wallet: -500 }, 0, true],
  [{ wallet: 1271 }, 1272, false],
  [{ points: 1272 }, 1272, true],
  [{ wallet: 1000, points: 1000 }, 1272, false],
])('with %j, %d cents need no chooser: %s', async (holdings, cents, skips) => {
  expect(canSkipSelectPayment(await stateWith(holdings), cents)).toBe(skips);
});

it.each<[Holdings, boolean]>([
  [{ card: true }, true],
  [{ card: true, wallet: 49_999 }, true],
  [{ card: true, wallet: 50_000 }, false],
  [{ card: true, wallet: -1 }, false],
  [{ wallet: 100 }, false],
])('with %j the registered means is offered: %s', async (holdings, isOffered) => {
  expect(canCreditFromMeanSelector(await stateWith(holdings))).toBe(isOffered);
});
