import { velmora, type FreeNumber } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import type { AppStore } from '@/services/store';
import { appStore, untilLoaded } from '@test/appStore';

import {
  chosenPhoneNumberSelector,
  currentPhoneNumberSelector,
  fetchAvailablePhoneNumbers,
  phoneNumbersSelector,
  portabilityCharacteristicsSelector,
  setKeptPhoneNumber,
  setPickedPhoneNumber,
  storePhoneNumbers,
} from '..';

const numbers = (first: number, count: number): FreeNumber[] =>
  Array.from({ length: count }, (_, index) => ({ ouid: String(first + index), phoneNumber: `012${first + index}` }));

async function ask(store: AppStore, digits?: string) {
  store.dispatch(fetchAvailablePhoneNumbers(digits));
  await untilLoaded(store, 'getAvailablePhoneNumbers');
  return phoneNumbersSelector(store.getState());
}

afterEach(() => jest.restoreAllMocks());

test('25 numbers fill two pages, and the third page is read anew instead of showing the last five', async () => {
  const store = await appStore();
  const read = jest
    .spyOn(velmora, 'getAvailablePhoneNumbers')
    .mockResolvedValueOnce(numbers(1, 25))
    .mockResolvedValueOnce(numbers(101, 12));

  expect(await ask(store)).toEqual(numbers(1, 10));
  expect(currentPhoneNumberSelector(store.getState())).toBe('3');
  expect(await ask(store, '')).toEqual(numbers(11, 10));
  expect(read).toHaveBeenCalledTimes(1);
  expect(await ask(store)).toEqual(numbers(101, 10));
});

test('of two searches the later one wins, though the earlier is answered last', async () => {
  const store = await appStore();
  let answerEarlier: (found: FreeNumber[]) => void = () => undefined;
  const earlier = new Promise<FreeNumber[]>(resolve => (answerEarlier = resolve));
  jest.spyOn(velmora, 'getAvailablePhoneNumbers').mockReturnValueOnce(earlier).mockResolvedValueOnce(numbers(7, 2));

  store.dispatch(fetchAvailablePhoneNumbers('111'));
  const later = ask(store, '222');
  expect(isLoadingSelector(store.getState(), 'getAvailablePhoneNumbers')).toBe(true);
  await later;
  answerEarlier(numbers(1, 5));
  await earlier;

  expect(phoneNumbersSelector(store.getState())).toEqual(numbers(7, 2));
});

test('only a kept number is ported in, and a picked number without digits gets them from the list', async () => {
  const store = await appStore();
  const choice = () => [chosenPhoneNumberSelector, portabilityCharacteristicsSelector].map(of => of(store.getState()));
  expect(choice()).toEqual([undefined, null]);

  store.dispatch(storePhoneNumbers(numbers(1, 3)));
  store.dispatch(setPickedPhoneNumber('2'));
  expect(choice()).toEqual(['0122', null]);

  store.dispatch(setKeptPhoneNumber('014-987 6543'));
  expect(choice()).toEqual(['0149876543', { MSISDN: '0149876543' }]);
});
