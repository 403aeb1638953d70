/*
 * Renders the renewal text and the plan buttons with a real store, and checks what the customer
 * can see and press. The first test varies the state of the line, the second the place of the
 * buttons during a reload.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { setLoading } from '@/services/loadingStatus';
import { lineOf, storeWithLines } from '@test/lines';
import { aPrice } from '@test/records';

import { PlanButtons } from './PlanButtons';
import { PlanRenewal } from './PlanRenewal';

const plan = { characteristics: {}, periodicity: {}, price: aPrice(0) };

// `null` means that nothing at all is rendered. A suspended line is silent about its renewal
// unless renewal is off; then it says when the line ends.
test.each([
  [{ status: 'ACTIVE' }, /^Renews/],
  [{ status: 'SUSPENDED' }, null],
  [{ status: 'PENDING_SUSPENDED' }, null],
  [{ status: 'SUSPENDED', renewalStatus: 'OFF' }, /^Line ends/],
])('for a line that is %j, the card says: %s', (state, told) => {
  render(
    <Provider store={storeWithLines(lineOf('line', { plan, nextRenewalDate: Date.now(), ...state }))}>
      <PlanRenewal />
    </Provider>,
  );
  if (told) expect(screen.getByText(told)).toBeOnTheScreen();
  else expect(screen.toJSON()).toBeNull();
});

// The last column is the number of "Buy More" buttons that can be pressed.
test.each([
  ["on the plan's own page", true, 1],
  ['on the dashboard', false, 0],
])('while the line is read again, these buttons work %s: %s', (_, inFooter, buttons) => {
  const line = lineOf('line', { plan });
  const store = storeWithLines(line);
  store.dispatch(setLoading('dashboard', true));
  render(
    <Provider store={store}>
      <PlanButtons inFooter={inFooter} subscription={line} />
    </Provider>,
  );
  // The query returns an empty list when nothing matches, where `getByRole` would throw, so 0 can
  // be checked too.
  expect(screen.queryAllByRole('button', { name: /^Buy More/, disabled: false })).toHaveLength(buttons);
  expect(screen.getByRole('button', { name: /^Change Plan/, busy: true })).toBeDisabled();
});
