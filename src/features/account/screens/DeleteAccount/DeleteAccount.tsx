import { hasVisibleSubscriptionsSelector } from '@/features/dashboard/state';
import { GenericPostRequestModal, GradientPage } from '@/kit';
import { useAppSelector } from '@/services/store';

import { DeletionTerms } from './DeletionTerms';
import { LinesInTheWay } from './LinesInTheWay';

/** The gate before the request to delete the account. The request itself is a ticket, raised on the next page. */
export function DeleteAccount() {
  const hasLiveLine = useAppSelector(hasVisibleSubscriptionsSelector);
  return (
    <GradientPage>
      {hasLiveLine ? <LinesInTheWay /> : <DeletionTerms />}
      <GenericPostRequestModal loadingSelector="deleteAccount" />
    </GradientPage>
  );
}
