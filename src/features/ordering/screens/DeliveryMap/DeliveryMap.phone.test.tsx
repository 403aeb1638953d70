import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { neverAnswer } from '@test/neverAnswer';

import { signUpReducer } from '@/app/store/signUp';
import { navigate } from '@/services/navigation';

import { DeliveryMap } from './DeliveryMap';

// Runs twice, as iOS and as Android: see jest.config.js.

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('"Next" goes on when the maps don\'t answer', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(neverAnswer);
  const navigation = { setOptions: jest.fn(), addListener: jest.fn(), isFocused: () => true };
  render(
    <Provider store={configureStore({ reducer: { signUp: signUpReducer } })}>
      <DeliveryMap {...Object({ navigation })} />
    </Provider>,
  );
  await act(async () => {});
  fireEvent.changeText(screen.getByPlaceholderText('Search within nationwide'), 'Jalan Baru');
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Next' })));
  await act(() => jest.advanceTimersByTimeAsync(9_999));
  expect(navigate).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(navigate).toHaveBeenCalledWith('deliveryAddress');
});
