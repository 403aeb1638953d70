/*
 * Checks which page opens an order and which one follows the number page, for newcomers, customers
 * and replacements. Each row combines a sign-in state with an action that shapes the order.
 */
import { setNewOffer } from '@/features/plans/state';
import { appStore } from '@test/appStore';
import { anOption } from '@test/records';

import { initSimReplacement } from '../actions';
import { nextOrderPageSelector } from './steps';

/**
 * Only the length of `options` decides whether the number page is needed, so price and validity
 * don't matter here.
 */
const withPlan = setNewOffer({ plan: null, options: [anOption('DATA_20GB', 'DATA')], price: 0, validity: null });
const withoutPlan = setNewOffer({ plan: null, options: [], price: 0, validity: null });
const newcomer = { token: null };
const customer = { token: 'a' };

it.each([
  ['a newcomer with a plan', newcomer, withPlan, 'chooseNumber', 'createAccountDuringOrderSIM'],
  ['a newcomer with a free SIM', newcomer, withoutPlan, 'createAccountDuringOrderSIM', 'createAccountDuringOrderSIM'],
  ['a customer with a plan', customer, withPlan, 'chooseNumber', 'deliveryMap'],
  ['a customer with a free SIM', customer, withoutPlan, 'deliveryMap', 'deliveryMap'],
  ['a replacement', customer, initSimReplacement(), 'deliveryMap', 'deliveryMap'],
])('%s gets the right first page, and the right page after the number', async (_, auth, action, first, second) => {
  const store = await appStore();
  // The replacement row dispatches no offer of its own, so it starts from this one.
  store.dispatch(withPlan);
  store.dispatch(action);
  // Overrides the sign-in state in a copy, without going through a real login.
  const state = { ...store.getState(), auth };
  expect([nextOrderPageSelector(state), nextOrderPageSelector(state, 'chooseNumber')]).toEqual([first, second]);
});
