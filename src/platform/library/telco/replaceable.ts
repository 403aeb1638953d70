// Functions that the telecom layer calls through `this`, because an operator's library replaces them.

import type { NetworkBucket, OrderDraft, Product, ResourceDelivery } from '../../records';
import type { ProductPlace, VoucherChoice } from './orderTypes';
import type * as productNames from './productNames';
import type { DeliveryMethodId, FormattedCatalog, UsageBucket } from './types';

/**
 * Describes, in small separate types, what a telecom function expects of its `this`, so that a
 * caller's object needs just the members which that function uses. `filterTopUpsForType` asks for
 * `TopUpKinds`, for example, and `buildChangePlanOrder` for `ProductNames`. The latter is derived
 * from the real functions, so their signatures can't drift apart.
 */
export type ProductNames = Pick<
  typeof productNames,
  'getESimResourceProductName' | 'getPlanProductName' | 'getSimDeliveryProductName' | 'getSimResourceProductName'
>;

export interface BucketReading {
  /**
   * Returns nothing, so an implementation can pass on its result only by changing `buckets`, which
   * is why that array isn't readonly.
   */
  readonly formatAdditionalBucket: (networkBucket: NetworkBucket, buckets: UsageBucket[]) => void;
  readonly ignoreProductForBuckets: (product: Product) => boolean;
}

export interface DeliveryReading {
  readonly getResourceDeliveryMethod: (delivery: ResourceDelivery) => DeliveryMethodId;
}

export interface TopUpKinds {
  readonly getTopUpRegexMap: () => Readonly<Record<string, RegExp>>;
}

export interface VoucherItems {
  readonly addVoucherToProductOrder: (
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    choice: VoucherChoice,
  ) => void;
}
