import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { nextPageAfterIdResubmission, setNextActionResubmission } from '@/features/activation/state';
import { t } from '@/i18n';
import { setLoading } from '@/services/loadingStatus';
import { storeWithLines } from '@test/lines';

import { LatestOrderCard } from './LatestOrderCard';
import { lineStatusSelector, type LineStatus } from './lineStatus';

jest.mock('./lineStatus');

function cardAfterAbandonedSwap(status: LineStatus) {
  jest.mocked(lineStatusSelector).mockReturnValue(status);
  const store = storeWithLines();
  store.dispatch(setLoading('dashboard', false));
  store.dispatch(setNextActionResubmission('swapSim'));
  render(
    <Provider store={store}>
      <LatestOrderCard />
    </Provider>,
  );
  return store;
}

test('checking the identity does not carry out a swap that the customer gave up', () => {
  const store = cardAfterAbandonedSwap('identityCheck');
  const name = t('SignUp.ConfirmPersonalInfo.idVerificationFailed.checkStatus');
  fireEvent.press(screen.getByRole('button', { name }));
  expect(nextPageAfterIdResubmission(store.getState())).toBeNull();
});
