// Reads passes, deliveries, bonuses and customers as this operator's platform has them.

import type { NetworkBucket, OrderableOffering, Product, ProductOffering, ResourceDelivery } from '../../records';
import { getCharacteristics } from '../core/catalog';
import { getFullProductOfferingCharacteristicByName } from '../core/characteristics';
import type { Credits } from '../core/types';
import { hasEnded } from '../dates';
import { firstValueOf } from '../offering';
import { required } from '../required';
import { getResourceDeliveryMethod as getResourceDeliveryMethodInTelco } from '../telco/activity';
import { formatCatalog, getOfferingTerms, getUnitMapping } from '../telco/catalog';
import { formatCustomer as formatCustomerInTelco, type CustomerRecords } from '../telco/customer';
import type { DeliveryMethodId, FormattedCustomer, UsageBucket } from '../telco/types';
import { getRoamingUnit, ignoreProductForBuckets as ignoreProductForBucketsInTelco } from '../telco/usage';

/** `amount` is the price with tax. For a bonus that isn't in the catalogue it is 0, and `credit` is missing. */
export type BonusInfo = Readonly<{ amount: number; credit?: Credits }>;

/** Services with a bucket of their own. "OT" stands for one-time add-ons. */
const COUNTED_APART = /^(SACHET|BONUS|IDD|REWARD|PRIHATIN)|_OT_/;

const DELIVERY_METHODS: Readonly<Record<string, DeliveryMethodId>> = {
  D: 'DROPSHIP_DELIVERY',
  P: 'PREMIUM_DELIVERY',
  PL: 'PREMIUM_DELIVERY',
  S: 'STANDARD_DELIVERY',
};

export function ignoreProductForBuckets(product: Product): boolean {
  return ignoreProductForBucketsInTelco(product) || COUNTED_APART.test(product.realizingService ?? '');
}

/**
 * Adds the buckets of international calls, roaming zones and passes. Their `maxValue` comes from the bucket itself, and
 * stays a string.
 */
export function formatAdditionalBucket(networkBucket: NetworkBucket, buckets: UsageBucket[]): void {
  const { name, value, status, startDateTime, endDateTime, characteristics } = networkBucket;
  const bucket = { label: name, currentValue: value, maxValue: characteristics?.maxValue, endDateTime };

  const international = /^(IDD.*)_CREDIT/.exec(name);
  if (international) {
    buckets.push({ ...bucket, unitType: getUnitMapping(international[1]) });
  } else if (name.includes('ROAMING')) {
    if (!/ROAMING_?ZONE[A-Z].*_CREDIT/.test(name) || hasEnded(networkBucket)) return;
    const roaming = status === 'CREATED' ? 'PENDING_ROAMING' : 'ROAMING';
    buckets.push({ ...bucket, startDateTime, status: roaming, unitType: getRoamingUnit(name) });
  } else if (/\D_\D+_CREDIT/.test(name)) {
    const service = /([^_]+)_CREDIT$/.exec(name)?.[1];
    if (service) buckets.push({ ...bucket, unitType: getUnitMapping(service) });
  }
}

export function getResourceDeliveryMethod(delivery: ResourceDelivery): DeliveryMethodId {
  return DELIVERY_METHODS[delivery.characteristics?.DELIVERY_TYPE ?? ''] ?? getResourceDeliveryMethodInTelco(delivery);
}

export function formatCustomer(records: CustomerRecords): FormattedCustomer {
  return { ...formatCustomerInTelco(records), brand: records.customer.brand };
}

export function getBonusInfo(productName: string, offerings: readonly ProductOffering[]): BonusInfo {
  const bonus = findInFormattedCatalog(formatCatalog(offerings).allBonus, productName);
  if (!bonus) return { amount: 0 };
  return { amount: getOfferingTerms(bonus).price.taxIncludedAmount, credit: getCharacteristics(bonus) };
}

export function findInFormattedCatalog<Entry extends Readonly<{ name: string }>>(
  list: readonly Entry[] | null | undefined,
  name: string,
): Entry | undefined {
  return list?.find(entry => entry.name === name);
}

/** Returns the "DURATION" (in days) or the "DISCOUNT" (in percent) of a plan paid ahead. */
export function upfrontDiscountCharacValue(offering: OrderableOffering, name: string): string {
  const characteristic = getFullProductOfferingCharacteristicByName(offering, name);
  return firstValueOf(required(characteristic, `${name} of ${offering.name}`)).value;
}
