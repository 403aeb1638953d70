import type { RootState } from '@/services/store';
import { appStore } from '@test/appStore';

import { canCreditFromMeanSelector, payerSelector } from '..';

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

it.each<[Holdings, number, ReturnType<typeof payerSelector>]>([
  [{}, 1, 'choice'],
  [{ wallet: 1271, points: 1271 }, 1272, 'choice'],
  [{ wallet: -500 }, 1, 'choice'],
  [{ card: true }, 99_999, 'registeredMean'],
  [{ card: true, wallet: 1272, points: 1271 }, 1272, 'credits'],
  [{ wallet: 1272 }, 1272.3, 'credits'],
  [{ card: true, wallet: 1272, points: 1272 }, 1272, 'points'],
])('with %j, %d cents are taken from: %s', async (holdings, cents, payer) => {
  expect(payerSelector(await stateWith(holdings), cents)).toBe(payer);
});

it.each([0, -300, 0.4])('%d cents need no chooser', async cents => {
  expect(payerSelector(await stateWith({ wallet: -500 }), cents)).not.toBe('choice');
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
