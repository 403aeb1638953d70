// The names by which the library finds offerings in the catalogue. An operator's library can replace them.

import type { OrderableOffering } from '../../records';

/**
 * Supplies fixed offering names through functions without arguments or state, so that one name can
 * be replaced without changing the code that asks for it. A replacement reaches the callers that
 * go through `this`, not those that import a function directly. The two predicates at the end
 * classify an offering or a code by its text.
 */
export function getSubscriptionProductName(): string {
  return 'SPELVAR';
}

export function getPlanProductName(): string {
  return 'CUSTOMIZABLE_PLAN';
}

export function getFreePlanProductName(): string {
  return 'FREE_PLN';
}

export function getFreeTrialDataProductName(): string {
  return 'FREE_DATA';
}

export function getFreeTrialSmsProductName(): string {
  return 'FREE_SMS';
}

export function getFreeTrialVoiceProductName(): string {
  return 'FREE_VOICE';
}

export function getSimResourceProductName(): string {
  return 'RES_SIM';
}

export function getESimResourceProductName(): string {
  return 'RES_ESIM';
}

export function getMsisdnResourceProductName(): string {
  return 'RES_MSISDN';
}

export function getPortabilityProductName(): string {
  return 'ZPORTAIN';
}

export function getSimProductName(): string {
  return 'SIM';
}

export function getESimGoodProductName(): string {
  return 'ESIM';
}

export function getSimDeliveryProductName(): string {
  return 'SIMDELIVERY';
}

export function getActivationBonusProductName(): string {
  return 'BZACTIVATIONREQUEST';
}

export function getPromotionProductName(): string {
  return 'BZPROMO';
}

export function getSuspensionProductName(): string {
  return 'ACTSUSPENSION';
}

export function getReactivationProductName(): string {
  return 'ACTREACTIVATION';
}

export function getSimSwapProductName(): string {
  return 'AZSIMSWAP';
}

export function getMsisdnSwapProductName(): string {
  return 'AZMSISDNSWAP';
}

/**
 * `instanciateWalletProduct` imports this function directly, so it uses the name given here.
 */
export function getWalletProductName(): string {
  return 'ACT_WALLET';
}

/**
 * Matches the text anywhere in the name, so longer names that contain it count too. It doesn't
 * call `getSimDeliveryProductName`, so a change there has no effect here.
 */
export function isSimDeliveryProductOffering(offering: OrderableOffering): boolean {
  return offering.name.includes('SIMDELIVERY');
}

/**
 * Looks at the first character only, and case matters: "O1" passes, while "o1" and an empty code
 * don't.
 */
export function isServiceOption(code: string): boolean {
  return code.startsWith('O');
}
