// The names in this operator's catalogue that differ from those in the telecom layer.

import type { OrderableOffering } from '../../records';

/**
 * The name that getSimDeliveryProductName returns must stay in this list, or
 * isSimDeliveryProductOffering wouldn't recognise it.
 */
const SIM_DELIVERIES = ['AZSIMDELIVERY', 'AZCLASSICSIMDELIVERY', 'AZPREMIUMSIMDELIVERY'];

/**
 * Anchored at both ends, so a whole name must fit: "RLH" and "RLH7" match, but "IDD" alone
 * doesn't, as a letter must follow.
 */
const TOP_UP_KINDS = {
  ADDON: /^ADD_ON_[A-Z]+_DATA$/,
  BONUS: /^BONUS_[A-Z]+$/,
  BOOSTER: /^SMS$|^VOICE$|^DATA$/,
  HOTSPOT: /^HOTSPOT[A-Z]+$/,
  IDD: /^IDD[A-Z]+$/,
  PRIHATIN: /^PRIHATIN_[A-Z]+$/,
  RLH: /^RLH$|^RLH\d+$/,
  ROAMING: /^ROAMING\w+$/,
  SACHET: /^SACHET_[A-Z]+$/,
};

export function getPlanProductName(): string {
  return 'PPELVAR';
}

export function getSimResourceProductName(): string {
  return 'RZSIM';
}

export function getESimResourceProductName(): string {
  return 'RZESIM';
}

export function getSimDeliveryProductName(): string {
  return 'AZSIMDELIVERY';
}

export function getReactivationProductName(): string {
  return 'AZREACTIVATION';
}

export function isSimDeliveryProductOffering(offering: OrderableOffering): boolean {
  return SIM_DELIVERIES.includes(offering.name);
}

export function getTopUpRegexMap(): Readonly<Record<string, RegExp>> {
  // Hands out the shared map itself. Its patterns have no `g` flag, so they keep no position
  // between tests.
  return TOP_UP_KINDS;
}
