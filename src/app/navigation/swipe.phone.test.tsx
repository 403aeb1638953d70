import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';

import { platform } from '@/config/platform';
import { navigate, navigationRef, type RouteName } from '@/services/navigation';

import { createNavigator } from './createNavigator';
import type { StackRow, StackTable } from './routes';

// Runs twice, as iOS and as Android: see jest.config.js.

const page = (options: Partial<StackRow> = {}): StackRow =>
  Object({ header: 'none', screen: () => () => null, ...options });

const flow = (look: StackTable['look'], routes: StackTable['routes']): StackRow => ({
  header: 'none',
  navigator: { kind: 'stack', look, initial: Object.keys(routes)[0] ?? '', routes },
});

const Navigator = createNavigator({
  kind: 'stack',
  look: 'signedOut',
  initial: 'welcome',
  routes: {
    welcome: page(),
    login: flow('signedOut', { auth: page(), resetPassword: page() }),
    signUp: flow('signedOut', { createAccount: page(), choosePlan: page({ noSwipe: true }) }),
    activate: flow('activation', { selectSimType: page(), identityRequirements: page() }),
  },
});

/** The cards that a swipe from the left edge would move, the innermost first. */
const movableCards = () => screen.UNSAFE_queryAllByType(PanGestureHandler).filter(({ props }) => props.enabled).length;

afterEach(() => jest.useRealTimers());

test.each<{ way: RouteName[]; cards: number }>([
  { way: ['login'], cards: 1 },
  { way: ['login', 'resetPassword'], cards: 1 },
  { way: ['signUp'], cards: 1 },
  { way: ['signUp', 'choosePlan'], cards: 0 },
  { way: ['activate'], cards: 0 },
  { way: ['activate', 'identityRequirements'], cards: 0 },
])('a swipe on $way takes one page or none, and never a whole flow', async ({ way, cards }) => {
  jest.useFakeTimers();
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator />
    </NavigationContainer>,
  );
  for (const name of way) {
    await act(async () => navigate(name));
    act(() => jest.advanceTimersByTime(1000));
  }
  expect(movableCards()).toBe(platform.os === 'ios' ? cards : 0);
});
