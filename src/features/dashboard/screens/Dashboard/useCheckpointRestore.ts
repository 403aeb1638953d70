import { useEffect } from 'react';

import { customerExternalIdSelector } from '@/features/account/state';
import { restoreLastCheckpoint } from '@/features/activation/state';
import { useAppDispatch, useAppSelector } from '@/services/store';

/** Looks for an unfinished activation of this customer, as soon as the app knows who she is. */
export function useCheckpointRestore() {
  const dispatch = useAppDispatch();
  const externalId = useAppSelector(customerExternalIdSelector);
  useEffect(() => {
    if (externalId) dispatch(restoreLastCheckpoint());
  }, [dispatch, externalId]);
}
