import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { fetchCustomerFailure } from '@/features/account/state';
import { nextActionAfterSwapSIM, setNextActionSwapSim } from '@/features/lines/state';
import { t } from '@/i18n';
import { setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { storeWithLines } from '@test/lines';

import { setHasRefreshedAtLeastOnce } from '../../../state';
import { LatestOrderCard } from './LatestOrderCard';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

test('a swap that was given up does not take over the activation of a first SIM', () => {
  const store = storeWithLines();
  store.dispatch(fetchCustomerFailure(null));
  store.dispatch(setLoading('dashboard', false));
  store.dispatch(setHasRefreshedAtLeastOnce());
  store.dispatch(setNextActionSwapSim('swapSim'));
  render(
    <Provider store={store}>
      <LatestOrderCard />
    </Provider>,
  );

  fireEvent.press(screen.getByRole('button', { name: t('Dashboard.NoPendingDeliveryPanel.orderSim') }));

  expect(navigate).toHaveBeenCalledWith('activate');
  expect(nextActionAfterSwapSIM(store.getState())).toBeNull();
});
