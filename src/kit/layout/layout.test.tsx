import { HeaderHeightContext } from '@react-navigation/elements';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { KeyboardAvoidingView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { platform } from '@/config/platform';

import { BelowToast, toastRoom } from '../modals/BelowToast';
import { BelowHeaderContext } from './BelowHeaderContext';
import { Frame } from './Frame';
import { GradientPage } from './GradientPage';
import { AboveKeyboard } from './KeyboardAwareScroll';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', false, {}, 56],
  ['ios', false, { headerHeight: 0 }, 44],
  ['ios', false, { headerHeight: 80 }, 80],
  ['android', false, { headerHeight: 80, noNavBar: true }, 0],
  ['android', true, { headerHeight: 80 }, 0],
] as const)('on %s, below a header: %j, a page with %j leaves %i points free', (os, isBelowHeader, inputs, room) => {
  jest.replaceProperty(platform, 'os', os);
  render(
    <BelowHeaderContext value={isBelowHeader}>
      <GradientPage {...inputs} />
    </BelowHeaderContext>,
  );
  const paddings = screen.UNSAFE_getAllByType(View).map(view => StyleSheet.flatten(view.props.style)?.paddingTop);
  expect(paddings.filter(padding => padding !== undefined)).toEqual([room]);
});

test.each([
  ['below its header', true, 0, 91],
  ['below the status bar alone', false, 0, 47],
  ['below a toast', true, 68, 159],
])('the keyboard covers nothing of a page that begins %s', (_, isBelowHeader, room, top) => {
  toastRoom.set(room);
  const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 47, left: 0, right: 0, bottom: 0 } };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <HeaderHeightContext value={91}>
        <BelowHeaderContext value={isBelowHeader}>
          <BelowToast>
            <GradientPage>
              <AboveKeyboard />
            </GradientPage>
          </BelowToast>
        </BelowHeaderContext>
      </HeaderHeightContext>
    </SafeAreaProvider>,
  );
  expect(screen.UNSAFE_getByType(KeyboardAvoidingView).props.keyboardVerticalOffset).toBe(top);
  act(() => toastRoom.set(0));
});

test.each([
  [false, 2],
  [true, 1],
])('a frame with headerTouchableOnly %j takes %i of the taps on its title and content', (titleOnly, taps) => {
  const onToggleFolded = jest.fn();
  render(
    <Frame title="Plan" headerTouchableOnly={titleOnly} onToggleFolded={onToggleFolded}>
      <Text>20 GB</Text>
    </Frame>,
  );
  fireEvent.press(screen.getByText('Plan'));
  fireEvent.press(screen.getByText('20 GB'));
  expect(onToggleFolded).toHaveBeenCalledTimes(taps);
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
