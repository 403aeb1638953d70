import { getConfig, isPrivateUrl } from './config';
import type { RequestOptions } from './types';

/** How long the answers that the dashboard needs are kept, in seconds. */
export const DASHBOARD_CACHE_DURATION = 300;

const DEFAULT_DURATION = 1;

/**
 * How many seconds an answer is kept, by the path after the API's version. A string must equal the whole path, so the
 * same path with a query gets the default.
 */
const durations: readonly [path: string | RegExp, seconds: number][] = [
  ['productOffering', 1800],
  ['resourceSpecification', 3600],
  ['resourceSpecification/name/msisdn', 0.5],
  ['resourceSpecification/name/Sim', 0.5],
  [/resource\/resourceSpecificationOuid\/\d+/, 0.5],
  ['private/productOffering', DASHBOARD_CACHE_DURATION],
  ['private/login', DASHBOARD_CACHE_DURATION],
  ['private/customer/connected', DASHBOARD_CACHE_DURATION],
  ['private/resource', DASHBOARD_CACHE_DURATION],
  ['private/individual', DASHBOARD_CACHE_DURATION],
  ['private/billingAccount', DASHBOARD_CACHE_DURATION],
  ['private/billingAccount/accountWallet', DASHBOARD_CACHE_DURATION],
  ['private/billing/accountWallet', DASHBOARD_CACHE_DURATION],
  ['private/product', DASHBOARD_CACHE_DURATION],
  ['private/productOrder', DASHBOARD_CACHE_DURATION],
  ['private/resourceDelivery', 0.5],
  ['private/sandBox', DASHBOARD_CACHE_DURATION],
  ['private/appliedBillingCharge', DASHBOARD_CACHE_DURATION],
  ['private/paymentRequest', DASHBOARD_CACHE_DURATION],
  ['private/billingAccountBalance/status/PAID', DASHBOARD_CACHE_DURATION],
  ['private/notification/media/TIMELINE', 10],
  ['private/notification/media/WEB', 10],
  ['private/loyalty/loyaltyBalances', 10],
  ['private/billingAccountBalance/status/DUE_LETTERED', DASHBOARD_CACHE_DURATION],
  [/private\/networkBucket\/\d+/, 5],
  [/private\/resourceDeliveryEvent\/deliveryId\/\S+/, DASHBOARD_CACHE_DURATION],
  [/private\/product\/productOfferingOuid\/\S+/, DASHBOARD_CACHE_DURATION],
];

/** Returns how long an answer from this address is kept, in milliseconds. */
export function getExpirationTime(url: string) {
  const path = url.replace(getConfig().baseUrl, '').replace(/\/(\w+\/)*v\d*\//, '$1');
  const row = durations.find(([match]) => (typeof match === 'string' ? match === path : match.test(path)));
  return (row?.[1] ?? DEFAULT_DURATION) * 1000;
}

const isMethodCached = ({ method = 'GET', noCache }: RequestOptions) => method === 'GET' && !noCache;

interface Entry {
  readonly promise: Promise<unknown>;
  readonly sentAt: number;
  readonly expirationDate: number;
  /** Until when an answer that was read ahead waits for the first page that needs it. 0 once a page has read it. */
  keptUntil: number;
}

const entries = new Map<string, Entry>();

/**
 * How long an answer that was read ahead waits for its first reader, in seconds. That covers a slow start, but a
 * customer who reaches the dashboard after other pages gets fresh data.
 */
const AHEAD_DURATION = 30;

/** How long the effect of `expectChange` lasts, in seconds. */
const EXPECTED_CHANGE_DURATION = 900;

let changeExpectedUntil = 0;

function lifeOf(url: string) {
  const mayChange = Date.now() < changeExpectedUntil && isPrivateUrl(url);
  return Math.min(getExpirationTime(url), mayChange ? DEFAULT_DURATION * 1000 : Infinity);
}

export const responseCache = {
  invalidate: () => entries.clear(),

  /**
   * From now on, keeps the customer's data for only a second, until `EXPECTED_CHANGE_DURATION` is over. Call this when
   * the platform will change the data at a time that the app can't know.
   */
  expectChange() {
    responseCache.invalidate();
    changeExpectedUntil = Date.now() + EXPECTED_CHANGE_DURATION * 1000;
  },

  /** Keeps the answer to a request that has just been sent. If the request is a write, empties the cache instead. */
  cache(promise: Promise<unknown>, url: string, options: RequestOptions) {
    if (!isMethodCached(options)) {
      responseCache.invalidate();
      // A read sent during the write may still bring the old data, so empty the cache again when the write has ended.
      promise.then(responseCache.invalidate, responseCache.invalidate);
      return;
    }
    const now = Date.now();
    const keptUntil = options.context?.isAhead ? now + AHEAD_DURATION * 1000 : 0;
    const entry: Entry = { promise, sentAt: now, expirationDate: now + lifeOf(url), keptUntil };
    entries.set(url, entry);
    const forget = () => {
      if (entries.get(url) === entry) entries.delete(url);
    };
    // Drop answers that aren't JSON too, or a maintenance page would hide the price list for half an hour.
    promise.then(answer => answer === null && forget(), forget);
  },

  get(url: string, options: RequestOptions) {
    const entry = isMethodCached(options) ? entries.get(url) : undefined;
    if (!entry) return undefined;
    const now = Date.now();
    // If `sentAt` is in the future, the phone's clock was fast and has been corrected since. The entry would expire
    // hours too late, so it no longer counts.
    const isAlive = entry.sentAt <= now && now < Math.max(entry.expirationDate, entry.keptUntil);
    if (!options.context?.isAhead) entry.keptUntil = 0;
    return isAlive ? entry.promise : undefined;
  },
};
