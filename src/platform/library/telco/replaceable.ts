// What the telecom layer reaches through `this`, because an operator's library replaces it.

import type * as activity from './activity';
import type * as lineItems from './lineItems';
import type * as offers from './offers';
import type * as productNames from './productNames';
import type * as usage from './usage';

export type ProductNames = Pick<
  typeof productNames,
  'getESimResourceProductName' | 'getPlanProductName' | 'getSimDeliveryProductName' | 'getSimResourceProductName'
>;

export type BucketReading = Pick<typeof usage, 'formatAdditionalBucket' | 'ignoreProductForBuckets'>;

export type DeliveryReading = Pick<typeof activity, 'getResourceDeliveryMethod'>;

export type TopUpKinds = Pick<typeof offers, 'getTopUpRegexMap'>;

export type VoucherItems = Pick<typeof lineItems, 'addVoucherToProductOrder'>;
