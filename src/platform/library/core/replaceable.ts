// Functions that the core calls through `this`, because the telecom layer replaces them.

import type { AppliedCharge, ProductOffering } from '../../records';
import type * as catalog from './catalog';
import type { PaidItem } from './types';

export type CatalogReading = Pick<typeof catalog, 'formatCatalog'>;

export interface PaymentReading extends Pick<typeof catalog, 'getUnitMapping'> {
  readonly getChargedValue: (offering: ProductOffering) => string | undefined;
  readonly getPlanItem: (charges: readonly AppliedCharge[], offerings: readonly ProductOffering[]) => PaidItem;
  readonly isListedBesidePlan: (offering: ProductOffering) => boolean;
}
