import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { signedInStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';
import { openQuestion } from '@test/question';

import { fetchDashboardData, setCurrentSubscription, visibleSubscriptionsSelector } from '@/features/dashboard/state';
import { navigate } from '@/services/navigation';

import { PickLine, type PickLineProps } from './PickLine';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

withLocalPlatform();
const onConfirm = jest.fn();
const metrics = { frame: { x: 0, y: 0, width: 390, height: 800 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

afterEach(() => jest.clearAllMocks());

/** The caller's own list has the visible lines from the index `from` on. */
async function open(customer: string, from: number, props: Partial<PickLineProps> = {}) {
  const store = await signedInStore(customer);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <PickLine
          subscriptions={visibleSubscriptionsSelector(store.getState()).slice(from)}
          select={line => store.dispatch(setCurrentSubscription(line))}
          modalTitle="Sure?"
          modalContent="Really?"
          confirmButtonText="Go on"
          onConfirm={onConfirm}
          {...props}
        />
      </SafeAreaProvider>
    </Provider>,
  );
  return store;
}

test.each([
  [1, '01123456702', true],
  [3, '0123456701', false],
])("with the caller's list from index %i, %s is current at first, all are listed", async (from, number, isOpen) => {
  await open('aina', from);
  expect(screen.getByTestId('chosenLine')).toHaveTextContent(`Your line${number}`, { exact: false });
  expect(screen.getAllByRole('radio')).toHaveLength(3);

  fireEvent.press(screen.getByRole('radio', { name: /Tablet/ }));
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Tablet/);
  // The customer can only confirm a line of the caller's list.
  fireEvent.press(screen.getByRole('button', { name: 'Go on' }));
  expect(screen.queryAllByText('Really?')).toHaveLength(isOpen ? 1 : 0);
});

test('a line that is paid in advance shows for how many days', async () => {
  await open('chen', 0);
  expect(screen.getByRole('radio', { name: /Satu/ })).toHaveTextContent(/90 Days Validity/);
});

test.each([
  ["doesn't matter", undefined, true],
  ['is valid', () => true, true],
  ['is not valid', () => false, false],
])('confirming when the identity %s', async (_, isValidIndividual, starts) => {
  const store = await open('aina', 0, { isValidIndividual });
  openQuestion('Go on');
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));

  expect(onConfirm).toHaveBeenCalledTimes(starts ? 1 : 0);
  expect(jest.mocked(navigate).mock.calls).toEqual(
    starts ? [] : [['identityRequirementsSimSwap', { replaceRoute: true }]],
  );
  expect(JSON.stringify(store.getState().signUp).includes('"swapSim"')).toBe(!starts);
});
