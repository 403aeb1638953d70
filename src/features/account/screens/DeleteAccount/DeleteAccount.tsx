import { areSubscriptionsKnownSelector, heldSubscriptionsSelector } from '@/features/dashboard/state';
import { GenericPostRequestModal } from '@/kit';
import { useAppSelector } from '@/services/store';

import { DeletionTerms } from './DeletionTerms';
import { LinesInTheWay } from './LinesInTheWay';
import { LinesUnknown } from './LinesUnknown';

function Verdict() {
  const knowsLines = useAppSelector(areSubscriptionsKnownSelector);
  const hasLiveLine = useAppSelector(heldSubscriptionsSelector).length > 0;
  if (!knowsLines) return <LinesUnknown />;
  return hasLiveLine ? <LinesInTheWay /> : <DeletionTerms />;
}

/**
 * Checks whether the customer can ask for the deletion of her account. The request itself is a ticket, which she sends
 * from the next page.
 */
export function DeleteAccount() {
  return (
    <>
      <Verdict />
      <GenericPostRequestModal loadingSelector="deleteAccount" />
    </>
  );
}
