import { useEffect, useLayoutEffect, useState } from 'react';

import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToHome } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { placedOrderUuidSelector, redirectAfterOrderingSIM } from '../../state';

/** Waits for the order's end. Without an order, as after a link, it returns undefined and opens the home page. */
export function useOrderOutcome() {
  const dispatch = useAppDispatch();
  const mayAskAgain = Boolean(useAppSelector(placedOrderUuidSelector));
  const isLoading = useIsLoading('redirectAfterOrderingSIM');
  const error = useAppSelector(state => pageErrorSelector(state, 'redirectAfterOrderingSIM'));
  // Remembered from the first draw, because the store forgets a completed order.
  const [hasOrder] = useState(mayAskAgain || error !== undefined);

  // Starts before the first paint. Otherwise the page would show a success for a moment.
  useLayoutEffect(() => void dispatch(redirectAfterOrderingSIM()), [dispatch]);
  useEffect(() => {
    if (!hasOrder) dispatch(resetToHome());
  }, [dispatch, hasOrder]);

  return hasOrder ? { isLoading, error, mayAskAgain } : undefined;
}
