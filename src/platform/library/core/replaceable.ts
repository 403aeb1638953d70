// What the core reaches through `this`, because the telecom layer replaces it.

import type * as catalog from './catalog';
import type * as history from './history';

export type CatalogReading = Pick<typeof catalog, 'formatCatalog'>;

export type PaymentReading = Pick<typeof catalog, 'getUnitMapping'> &
  Pick<typeof history, 'getChargedValue' | 'getPlanItem' | 'isListedBesidePlan'>;
