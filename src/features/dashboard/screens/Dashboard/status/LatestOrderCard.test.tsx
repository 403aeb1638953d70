import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { nextPageAfterIdResubmission, setNextActionResubmission } from '@/features/activation/state';
import { nextActionAfterSwapSIM, setNextActionSwapSim } from '@/features/lines/state';
import { t } from '@/i18n';
import { setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { storeWithLines } from '@test/lines';

import { LatestOrderCard } from './LatestOrderCard';
import { lineStatusSelector, type LineStatus } from './lineStatus';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));
jest.mock('./lineStatus');

function cardAfterAbandonedSwap(status: LineStatus) {
  jest.mocked(lineStatusSelector).mockReturnValue(status);
  const store = storeWithLines();
  store.dispatch(setLoading('dashboard', false));
  store.dispatch(setNextActionSwapSim('swapSim'));
  store.dispatch(setNextActionResubmission('swapSim'));
  render(
    <Provider store={store}>
      <LatestOrderCard />
    </Provider>,
  );
  return store;
}

test('a swap that was given up is not carried out by a check of the identity', () => {
  const store = cardAfterAbandonedSwap('identityCheck');
  const name = t('SignUp.ConfirmPersonalInfo.idVerificationFailed.checkStatus');
  fireEvent.press(screen.getByRole('button', { name }));
  expect(nextPageAfterIdResubmission(store.getState())).toBeNull();
});

test('a swap that was given up does not take over the activation of a first SIM', () => {
  const store = cardAfterAbandonedSwap('noSim');

  fireEvent.press(screen.getByRole('button', { name: t('Dashboard.NoPendingDeliveryPanel.orderSim') }));

  expect(navigate).toHaveBeenCalledWith('activate');
  expect(nextActionAfterSwapSIM(store.getState())).toBeNull();
});
