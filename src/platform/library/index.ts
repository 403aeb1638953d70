export { VlmrLibrary } from './app';
export type { BonusInfo } from './app/reads';
export type * from './core/types';
export type { VoucherUse } from './core/vouchers';
export { daysToMillis, hasEnded, isAvailableForDate } from './dates';
export { computeProductPrice } from './taxes';
export type * from './telco/types';
export type * from './telco/orderTypes';
