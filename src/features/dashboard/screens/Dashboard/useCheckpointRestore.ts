import { useEffect } from 'react';

import { customerExternalIdSelector } from '@/features/account/state';
import { restoreLastCheckpoint } from '@/features/activation/state';
import { useAppDispatch, useAppSelector } from '@/services/store';

/** Looks for an activation that this customer has left unfinished, as soon as it is known who they are. */
export function useCheckpointRestore() {
  const dispatch = useAppDispatch();
  const externalId = useAppSelector(customerExternalIdSelector);
  useEffect(() => {
    if (externalId) dispatch(restoreLastCheckpoint());
  }, [dispatch, externalId]);
}
