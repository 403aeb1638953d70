import type { UnknownAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { setPersonalInfo } from '@/features/account/state';
import { setAvailableTopUps } from '@/features/topup/state';
import { setLoading } from '@/services/loadingStatus';
import { SETTLE_TIME } from '@/services/navigation';
import { lineOf, storeWithLines } from '@test/lines';

import { updateOrder } from '../../../state';
import { usePromotion } from './usePromotion';

// As if the label files were loaded.
jest.mock('@/i18n', () => ({ ...jest.requireActual('@/i18n'), has: () => true }));

const customerWith = (ackCny2026?: string | boolean) =>
  setPersonalInfo({
    login: { externalId: 'login', email: '', customerPreference: { characteristics: { ackCny2026 } } },
  });

const offerOf = (type: string) =>
  setAvailableTopUps(
    {
      ADD_ON_VIDEO: [
        {
          type,
          name: 'TZVIDEO',
          ouid: 'video',
          characteristic: null,
          characteristics: [],
          periodicity: {},
          price: { dutyFreeAmount: 0, taxIncludedAmount: 0 },
          taxes: null,
          relationships: [],
          validity: 0,
        },
      ],
    },
    'line',
  );

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const addOn = offerOf('ADD_ON_VIDEO');
const [loading, loaded] = [setLoading('dashboard', true), setLoading('dashboard', false)];

function openPage(before: UnknownAction[], { status = 'ACTIVE', wasLoadedAhead = false } = {}) {
  const store = storeWithLines(lineOf('line', { status }));
  before.forEach(action => store.dispatch(action));
  const { result } = renderHook(() => usePromotion({ wasLoadedAhead }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const settle = () => act(() => jest.advanceTimersByTime(SETTLE_TIME));
  settle();
  const isVisibleAfter = (action: UnknownAction) => {
    act(() => void store.dispatch(action));
    settle();
    return result.current.visible;
  };
  return { store, result, isVisibleAfter };
}

test.each<[string, UnknownAction[], string, boolean]>([
  ['an add-on on offer', [customerWith(), addOn], 'ACTIVE', true],
  ['an acknowledgement that is no text', [customerWith(true), addOn], 'ACTIVE', true],
  ['an acknowledgement', [customerWith('true'), addOn], 'ACTIVE', false],
  ['only ordinary offers', [customerWith(), offerOf('DATA')], 'ACTIVE', false],
  ['no line to use', [customerWith(), addOn], 'CREATED', false],
  ['a suspended line', [customerWith(), addOn], 'SUSPENDED', false],
])('the first load with %s', (_, facts, status, isVisible) => {
  expect(openPage(facts, { status }).isVisibleAfter(loaded)).toBe(isVisible);
});

test('waits for the offers, hides during a refresh, and stays closed once the customer has closed it', () => {
  const { result, isVisibleAfter } = openPage([customerWith()]);
  expect([loaded, addOn, loading, loaded].map(isVisibleAfter)).toEqual([false, true, false, true]);
  act(() => result.current.onClose());
  expect([loading, loaded].map(isVisibleAfter)).toEqual([false, false]);
});

test('waits until no order is running', () => {
  const { store, result, isVisibleAfter } = openPage([customerWith(), addOn]);
  const orderDate = Date.now();
  const order = { orderDate, kind: 'booster', line: 'another line' } as const;
  expect([updateOrder(orderDate, { is: 'sent', order }), loaded].map(isVisibleAfter)).toEqual([false, false]);

  // The notice about the order's end comes a moment after the order has left the list.
  act(() => void store.dispatch(updateOrder(orderDate, { is: 'refused' })));
  expect(result.current.visible).toBe(false);
  expect(isVisibleAfter(updateOrder(orderDate, { is: 'refused' }))).toBe(true);
});

test('a page that opens again waits until the customer has been read again', () => {
  const { result, isVisibleAfter } = openPage([customerWith(), addOn, loaded]);
  expect(result.current.visible).toBe(false);
  expect([loading, customerWith('true'), loaded].map(isVisibleAfter)).toEqual([false, false, false]);
});

test('a load before the page opened counts as its first load', () => {
  const { result } = openPage([customerWith(), addOn, loaded], { wasLoadedAhead: true });
  expect(result.current.visible).toBe(true);
});
