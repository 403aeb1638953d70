import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';

import { platform } from '@/config/platform';

import { BelowHeaderContext } from './BelowHeaderContext';
import { Frame } from './Frame';
import { GradientPage } from './GradientPage';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', false, {}, 56],
  ['ios', false, { headerHeight: 0 }, 44],
  ['ios', false, { headerHeight: 80 }, 80],
  ['android', false, { headerHeight: 80, noNavBar: true }, 0],
  ['android', true, { headerHeight: 80 }, 0],
] as const)('a page on %s, below a header: %j, with %j leaves %i at its top', (os, isBelowHeader, inputs, room) => {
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
