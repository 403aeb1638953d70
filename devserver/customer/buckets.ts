import { creditsIn } from '../data/offering';
import type { Bucket, Customer, Line, Product } from '../records';
import { BILLING_CYCLE, DAY, isInForce } from '../time';
import { numberOf } from './lines';

/** How long a roaming pass waits for its first use, in milliseconds. */
const WAITING_TIME = 80 * DAY;

function bucketsOf(customer: Customer, line: Line): Bucket[] {
  const number = numberOf(customer, line);
  return number ? (customer.networkBucket[number] ??= []) : [];
}

export function validityOf({
  characteristics: { VALIDITY_IN_MILLIS, VALIDITY_IN_DAY },
}: Pick<Product, 'characteristics'>) {
  return Number(VALIDITY_IN_MILLIS ?? Number(VALIDITY_IN_DAY ?? 0) * DAY) || undefined;
}

/**
 * A roaming reward is one pass that waits for its activation. The app doesn't count the bonus of an option
 * (BZEXTRA5GB), so it gives no allowance here either.
 */
function allowancesOf(product: Product): [name: string, amount: string][] {
  if (product.realizingService?.startsWith('RLH')) return [[`${product.realizingService}Activation`, '1']];
  return product.name === 'BZEXTRA5GB' ? [] : creditsIn(product.characteristics);
}

/**
 * Adds a product's allowances to its line. There is one bucket for each name, so a second allowance of the same kind
 * raises that bucket and extends its end.
 */
export function grant(customer: Customer, line: Line, product: Product) {
  const buckets = bucketsOf(customer, line);
  const now = Date.now();
  const validity = validityOf(product);
  const end = validity ? now + validity : (line.nextRenewalDate ?? now + BILLING_CYCLE);

  for (const [name, amount] of allowancesOf(product)) {
    const old = buckets.find(bucket => bucket.name === name);
    const running = old && isInForce(old) && old.characteristics.maxValue !== '0' ? old : undefined;
    const status = running?.status ?? (name.startsWith('ROAMING_ZONE') ? 'CREATED' : 'ACTIVE');
    const waits = status === 'CREATED' || name.endsWith('Activation');
    // Unlimited data counts what was used, downwards from 0.
    const isUnlimited = amount === 'infinity';
    const bucket: Bucket = {
      name,
      value: isUnlimited ? 0 : (running?.value ?? 0) + Number(amount),
      status,
      startDateTime: running?.startDateTime ?? now,
      endDateTime: Math.max(running?.endDateTime ?? 0, waits ? now + WAITING_TIME : end),
      characteristics: {
        maxValue: isUnlimited ? amount : String(Number(running?.characteristics.maxValue ?? 0) + Number(amount)),
      },
    };
    if (old) Object.assign(old, bucket);
    else buckets.push(bucket);
  }
}

/** Takes a product's allowances out of the line's buckets. What top-ups have added stays. */
export function withdraw(customer: Customer, line: Line, product: Product) {
  const buckets = bucketsOf(customer, line);
  for (const [name, amount] of allowancesOf(product)) {
    const bucket = buckets.find(candidate => candidate.name === name);
    if (!bucket) continue;
    const rest = Number(bucket.characteristics.maxValue) - Number(amount);
    if (rest > 0)
      Object.assign(bucket, { value: Math.min(bucket.value, rest), characteristics: { maxValue: String(rest) } });
    else buckets.splice(buckets.indexOf(bucket), 1);
  }
}
