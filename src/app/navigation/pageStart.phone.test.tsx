import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { AccessibilityInfo, TextInput } from 'react-native';

import { readingPlace } from '@/device/phone/readingPlace';
import { Overlay } from '@/kit/modals/Overlay';
import { back, navigate, navigationRef } from '@/services/navigation';

import { createNavigator } from './createNavigator';

// Runs twice, as iOS and as Android: see jest.config.js.

const Navigator = createNavigator({
  kind: 'stack',
  look: 'signedIn',
  initial: 'rewards',
  routes: {
    rewards: { title: 'rewards.title', header: 'gradient', screen: () => () => null },
    settings: { title: 'account.settings', header: 'gradient', screen: () => () => null },
    vouchers: { title: 'account.settings', header: 'gradient', screen: () => () => <Overlay visible /> },
  },
});

/** Returns the texts to which the screen reader was moved. */
const places = () =>
  jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mock.calls.map(([view]) => Object(view).props.children);

async function settle(step?: () => void) {
  await act(async () => step?.());
  act(() => jest.advanceTimersByTime(readingPlace.settleTime));
}

beforeEach(async () => {
  jest.useFakeTimers();
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator />
    </NavigationContainer>,
  );
  await settle();
  jest.clearAllMocks();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a screen reader starts at the heading of the page that has come to the front', async () => {
  await settle(() => navigate('settings'));
  await settle(back);
  expect(places()).toEqual(['Settings', 'Rewards']);
});

test('a screen reader is not moved out of an open dialog or a field that has the focus', async () => {
  await settle(() => navigate('vouchers'));
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(Object({}));
  await settle(() => navigate('settings'));
  expect(places()).toEqual([]);
});
