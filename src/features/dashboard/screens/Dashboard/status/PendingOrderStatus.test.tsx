import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { AppConfig } from '@/config';
import { lineOf, storeWithLines } from '@test/lines';

import { PendingOrderStatus } from './PendingOrderStatus';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['CREATED', false, 1],
  ['CREATED', true, 0],
  ['ACTIVE', false, 0],
])('a second line that is %s, with the reminder hidden: %s', (status, isHidden, buttons) => {
  jest.replaceProperty(AppConfig, 'hidePendingOrderPanelOnDashboard', isHidden);
  render(
    <Provider store={storeWithLines(lineOf('first'), lineOf('second', { status }))}>
      <PendingOrderStatus />
    </Provider>,
  );
  expect(screen.queryAllByRole('button', { name: 'My SIM Orders' })).toHaveLength(buttons);
});
