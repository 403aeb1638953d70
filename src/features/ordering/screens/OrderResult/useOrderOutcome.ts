import { useEffect, useLayoutEffect, useState } from 'react';

import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToHome } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { placedOrderUuidSelector, redirectAfterOrderingSIM } from '../../state';

/** Starts the wait for the order's end. With no order to tell of, as after a link, it gives nothing and leads home. */
export function useOrderOutcome() {
  const dispatch = useAppDispatch();
  const mayAskAgain = Boolean(useAppSelector(placedOrderUuidSelector));
  const isLoading = useIsLoading('redirectAfterOrderingSIM');
  const error = useAppSelector(state => pageErrorSelector(state, 'redirectAfterOrderingSIM'));
  // As the page opened: a completed order is forgotten.
  const [hasOrder] = useState(mayAskAgain || error !== undefined);

  // Before the first picture, which would tell of a success.
  useLayoutEffect(() => void dispatch(redirectAfterOrderingSIM()), [dispatch]);
  useEffect(() => {
    if (!hasOrder) dispatch(resetToHome());
  }, [dispatch, hasOrder]);

  return hasOrder ? { isLoading, error, mayAskAgain } : undefined;
}
