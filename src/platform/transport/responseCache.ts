import { getConfig, isPrivateUrl } from './config';
import type { RequestOptions } from './types';

/** In seconds. */
export const DASHBOARD_CACHE_DURATION = 300;

const DEFAULT_DURATION = 1;

/** Seconds by path below the API's version. A text must equal the path, so a query makes a read short-lived. */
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

/** How long the answer from that address is kept, in milliseconds. */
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
  /** Until then it waits for its first reader, in place of the one that asked ahead. */
  keptUntil: number;
}

const entries = new Map<string, Entry>();

/** In seconds. Longer than a slow start, and short enough for whoever comes to the dashboard by a detour. */
const AHEAD_DURATION = 30;

/** In seconds. */
const EXPECTED_CHANGE_DURATION = 900;

let changeExpectedUntil = 0;

function lifeOf(url: string) {
  const mayChange = Date.now() < changeExpectedUntil && isPrivateUrl(url);
  return Math.min(getExpirationTime(url), mayChange ? DEFAULT_DURATION * 1000 : Infinity);
}

export const responseCache = {
  invalidate: () => entries.clear(),

  /** The customer's data will change at a moment that nobody tells us, so for a while it is kept only briefly. */
  expectChange() {
    responseCache.invalidate();
    changeExpectedUntil = Date.now() + EXPECTED_CHANGE_DURATION * 1000;
  },

  /** Records a request that has just been sent. */
  cache(promise: Promise<unknown>, url: string, options: RequestOptions) {
    if (!isMethodCached(options)) {
      responseCache.invalidate();
      // A read that is sent beside the write may still bring the old state.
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
    // An answer that isn't JSON goes too, or one maintenance page would empty the price list for half an hour.
    promise.then(answer => answer === null && forget(), forget);
  },

  get(url: string, options: RequestOptions) {
    const entry = isMethodCached(options) ? entries.get(url) : undefined;
    if (!entry) return undefined;
    const now = Date.now();
    // A request from the future was sent before a fast clock was put right, and would stay for as long as it was fast.
    const isAlive = entry.sentAt <= now && now < Math.max(entry.expirationDate, entry.keptUntil);
    if (!options.context?.isAhead) entry.keptUntil = 0;
    return isAlive ? entry.promise : undefined;
  },
};
