/*
 * Checks the mirrored style sheet and the row in both directions, with the translator's `rtl`
 * replaced by a fixed answer before each call or render.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { translator } from '@/i18n';

import { RtlAwareStyleSheet } from './RtlAwareStyleSheet';
import { RtlView } from './RtlView';

// Puts the real `rtl` back, so that no case leaves its direction to the next.
afterEach(() => jest.restoreAllMocks());

it.each([
  [
    false,
    {
      top: 1,
      marginLeft: 2,
      marginRight: 5,
      left: 0,
      justifyContent: 'flex-start',
      textAlign: 'left',
      alignItems: 'center',
      right: 9,
    },
  ],
  [true, { top: 1, marginLeft: 5, justifyContent: 'flex-end', textAlign: 'right', alignItems: 'center', right: 9 }],
])('mirrors names and values, and lets the later property win (right to left: %s)', (isRtl, style) => {
  jest.spyOn(translator, 'rtl').mockReturnValue(isRtl);
  const rtlAware = {
    marginRight: 5,
    left: 0,
    justifyContent: 'flex-start',
    textAlign: 'left',
    alignItems: 'center',
    fontSize: 12,
  } as const;
  // The place of `rtlAware` matters. Right to left, its `marginRight: 5` becomes `marginLeft: 5`
  // and replaces the earlier 2, while its `left: 0` becomes `right: 0` and gives way to the later
  // 9.
  expect(RtlAwareStyleSheet.create({ row: { top: 1, marginLeft: 2, rtlAware, right: 9 } }).row).toEqual(style);
});

it.each([
  [false, 'AB'],
  [true, 'BA'],
])('orders a row by the reading direction (right to left: %s)', (isRtl, order) => {
  jest.spyOn(translator, 'rtl').mockReturnValue(isRtl);
  render(
    <RtlView testID="row">
      <Text>A</Text>
      {null}
      <Text>B</Text>
    </RtlView>,
  );
  expect(screen.getByTestId('row')).toHaveTextContent(order);
});
