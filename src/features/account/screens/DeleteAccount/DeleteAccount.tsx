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

/** The gate before the request to delete the account. The request itself is a ticket, raised on the next page. */
export function DeleteAccount() {
  return (
    <>
      <Verdict />
      <GenericPostRequestModal loadingSelector="deleteAccount" />
    </>
  );
}
