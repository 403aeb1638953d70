// What is left of a line's allowances. The maximum comes from the line's products, and the rest from the network's
// buckets.

import type { NetworkBucket, Product, ProductOffering } from '../../records';
import { compareText } from '../collections';
import { getCharacteristicUnit } from '../core/catalog';
import { daysToMillis, hasEnded } from '../dates';
import { creditEntriesOf } from '../product';
import { getUnitMapping, isRoamingName } from './catalog';
import {
  findLine,
  getMsisdnOfferFromMsisdnAndSubscription,
  getMsisdnsAndSubscriptions,
  getSubscriptionInfo,
  type LineRecords,
} from './lines';
import type { BucketReading } from './replaceable';
import type { BucketMaximum, MsisdnOffer, UsageBucket } from './types';

type UsageRecords = Omit<LineRecords, 'customerPreference'> &
  Readonly<{ networkBuckets: readonly NetworkBucket[] | null; msisdn: string }>;

type Allowances = Partial<Pick<MsisdnOffer, 'plan' | 'options' | 'topUps' | 'bonuses' | 'agents'>>;

type Maximum = BucketMaximum['maxValue'];

const UNLIMITED = 'UNL';
const ACTIVATION = 'Activation';

const isInService = ({ status }: Pick<Product, 'status'>) => status === 'ACTIVE' || status === 'SUSPENDED';

const asMaximum = (text: string): Maximum => (Number.isFinite(Number(text)) ? parseInt(text, 10) : text);

function sumOfMaxima(held: Maximum, added: Maximum): Maximum {
  if (typeof held === 'number' && typeof added === 'number') return held + added;
  return held === UNLIMITED ? UNLIMITED : added;
}

const largerOfMaxima = (held: Maximum, added: Maximum): Maximum =>
  typeof added === 'string' || (typeof held === 'number' && held < added) ? added : held;

/**
 * A roam-like-home pass is still waiting while its bucket lasts longer than the pass itself, which is seven days for
 * "RLH_7".
 */
function roamLikeHomeBucket({ name, startDateTime, endDateTime }: NetworkBucket): UsageBucket {
  const days = Number(name.slice(0, name.indexOf(ACTIVATION)).split('_')[1]) || 1;
  const isRunning = !!endDateTime && endDateTime - (startDateTime ?? 0) <= daysToMillis(days);
  return {
    label: name.replace(ACTIVATION, ''),
    currentValue: 1,
    startDateTime,
    endDateTime,
    status: isRunning ? 'ROAMING' : 'PENDING_ROAMING',
  };
}

/** Returns null if the number isn't the customer's, or its line isn't in service. */
export function getUsages(
  this: BucketReading,
  { networkBuckets, msisdn, ...records }: UsageRecords,
): UsageBucket[] | null {
  const line = findLine(getMsisdnsAndSubscriptions(records), msisdn);
  if (!line) return null;

  const info = getSubscriptionInfo(line);
  const offer = getMsisdnOfferFromMsisdnAndSubscription(line, records.offerings, records.products);
  const hasUsage = isInService(info) || (!offer.plan && info.mode !== 'OFF');
  return hasUsage ? getCounters.call(this, records.offerings, offer, networkBuckets) : null;
}

export function getCounters(
  this: BucketReading,
  offerings: readonly ProductOffering[],
  allowances: Allowances,
  networkBuckets: readonly NetworkBucket[] | null,
): UsageBucket[] {
  return getCurrentBuckets
    .call(this, getMaxBuckets.call(this, offerings, allowances), networkBuckets)
    .sort((first, second) => compareText(first.label, second.label));
}

export function getMaxBuckets(
  this: BucketReading,
  offerings: readonly ProductOffering[],
  allowances: Allowances,
): BucketMaximum[] {
  const { plan, options = [], topUps = [], bonuses = [], agents = [] } = allowances;
  const extras = [...topUps, ...bonuses, ...agents].filter(
    product => isInService(product) && !this.ignoreProductForBuckets(product),
  );
  const maxima = mergeBuckets([], plan ? getProductMaxBuckets(plan, offerings) : [], false);
  const additions = [...options, ...extras].flatMap(product => getProductMaxBuckets(product, offerings));
  return mergeBuckets(maxima, additions, true);
}

export function getProductMaxBuckets(product: Product, offerings: readonly ProductOffering[]): BucketMaximum[] {
  return creditEntriesOf(product).flatMap(([label, value]) => {
    if (!value) return [];
    const unitType = getCharacteristicUnit(label, product, offerings);
    return { currentValue: null, label, maxValue: asMaximum(value), unitType };
  });
}

/**
 * Merges the additions into `target`. For the same label, adds up the maxima if `sum` is true, and else keeps the
 * larger one.
 */
export function mergeBuckets(
  target: BucketMaximum[],
  additions: readonly BucketMaximum[],
  sum: boolean,
): BucketMaximum[] {
  const merge = sum ? sumOfMaxima : largerOfMaxima;
  for (const addition of additions) {
    const position = target.findIndex(({ label }) => label === addition.label);
    const held = target[position];
    if (held) target[position] = { ...held, maxValue: merge(held.maxValue, addition.maxValue) };
    else target.push(addition);
  }
  return target;
}

export function ignoreProductForBuckets(product: Product): boolean {
  return isRoamingName(product.name);
}

/** Returns the buckets in the network's order. A maximum without a running bucket is left out. */
export function getCurrentBuckets(
  this: BucketReading,
  maxima: readonly BucketMaximum[],
  networkBuckets: readonly NetworkBucket[] | null,
): UsageBucket[] {
  if (!networkBuckets) return maxima.map(maximum => ({ ...maximum, currentValue: 0 }));

  const running = networkBuckets.filter(bucket => !hasEnded(bucket));
  const buckets: UsageBucket[] = [];
  for (const bucket of running) {
    const { name, value, startDateTime, endDateTime } = bucket;
    const maximum = maxima.find(({ label }) => label === name);
    if (maximum) {
      buckets.push({ ...maximum, currentValue: value, startDateTime, endDateTime });
    } else if (name === 'EXTRA_CREDIT' && value > 0) {
      buckets.push({ label: name, currentValue: value, maxValue: value, endDateTime, unitType: 'MONETARY' });
    } else if (name.includes('ROAMING') && name.includes(ACTIVATION)) {
      buckets.push(...getRoamingPackBuckets(bucket, running));
    } else if (name.includes('RLH') && name.includes(ACTIVATION) && value === 1) {
      buckets.push(roamLikeHomeBucket(bucket));
    } else {
      this.formatAdditionalBucket(bucket, buckets);
    }
  }
  return buckets;
}

/**
 * Returns the credits of a group of roaming packs, such as "G1". The counter tells how many of its packs are still
 * waiting.
 */
function getRoamingPackBuckets(counter: NetworkBucket, running: readonly NetworkBucket[]): UsageBucket[] {
  const group = /G\d+/.exec(counter.name)?.[0];
  if (!group) return [];

  const waiting = {
    status: 'PENDING_ROAMING',
    endDateTime: counter.endDateTime,
    totalRoamingPacks: counter.value,
  } as const;
  const credits = running.filter(
    ({ name }) => name.includes('ROAMING') && !name.includes(ACTIVATION) && name.includes(`${group}_CREDIT`),
  );
  if (credits.length === 0 && counter.value !== 0) {
    const label = counter.name.replace(ACTIVATION, '');
    return [{ ...waiting, label, currentValue: counter.value, unitType: getRoamingUnit(label) }];
  }
  return credits.map(({ name, value, startDateTime, endDateTime }) => ({
    label: name,
    currentValue: value,
    startDateTime,
    unitType: getRoamingUnit(name),
    ...(endDateTime === counter.startDateTime
      ? waiting
      : { status: 'ROAMING', endDateTime, totalRoamingPacks: counter.value + 1 }),
  }));
}

export function getRoamingUnit(name: string): string | null {
  return getUnitMapping(['DATA', 'VOICE', 'SMS'].find(service => name.includes(service)));
}

/** Does nothing. An operator's library replaces this to add buckets that no rule here covers. */
export function formatAdditionalBucket(_networkBucket: NetworkBucket, _buckets: UsageBucket[]): void {}
