import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { setLoading } from '@/services/loadingStatus';
import { appStore } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { useCheckout } from './useCheckout';

withLocalPlatform();

test('the button is busy while a voucher is checked, but not while the wallet is read again', async () => {
  const store = await appStore();
  const { result } = renderHook(useCheckout, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  await waitFor(() => expect(result.current.isBusy).toBe(false));
  await act(async () => store.dispatch(setLoading('fetchCustomerWallet', true)));
  expect(result.current.isBusy).toBe(false);
  await act(async () => store.dispatch(setLoading('verifyPromotionCode', true)));
  expect(result.current.isBusy).toBe(true);
});
