import { t } from '@/i18n';
import { lineName, lineNumber } from '@/services/format/lines';
import { useAppSelector } from '@/services/store';

import {
  areSubscriptionsKnownSelector,
  currentSubscriptionIndexSelector,
  currentSubscriptionLineSelector,
  hasRefreshedAtLeastOnceSelector,
  heldSubscriptionsSelector,
} from '../../../state';

interface ShownLine {
  readonly label: string;
  readonly number: string;
  readonly multipleLines: boolean;
}

const NO_NUMBER = 'N/A';

/** Returns the texts that both headers show for the current line. Null until the app knows whether there is one. */
export function useShownLine(): ShownLine | null {
  const line = useAppSelector(currentSubscriptionLineSelector);
  const index = useAppSelector(currentSubscriptionIndexSelector);
  const multipleLines = useAppSelector(heldSubscriptionsSelector).length > 1;
  const hasLoaded = useAppSelector(hasRefreshedAtLeastOnceSelector);
  const areLinesKnown = useAppSelector(areSubscriptionsKnownSelector);

  if (!line || index < 0) {
    const label = t(areLinesKnown ? 'Dashboard.ManageLines.noLine' : 'yourLine');
    return hasLoaded ? { label, number: NO_NUMBER, multipleLines } : null;
  }
  return {
    label: lineName(line.alias, index),
    number: lineNumber(line.number) || NO_NUMBER,
    multipleLines,
  };
}
