import type { OrderableOffering } from '../../records';
import { VlmrCoreLibrary, type CoreOperations } from '../core';

// Seen through this type, the core lacks the operations that this layer gives another signature.
const Core: CoreOperations & (new () => object) = VlmrCoreLibrary;

/** The catalogue codes that the library looks for. An operator's library replaces them by its own. */
export class ProductNames extends Core {
  static getSubscriptionProductName(): string {
    return 'SPELVAR';
  }

  static getPlanProductName(): string {
    return 'CUSTOMIZABLE_PLAN';
  }

  static getFreePlanProductName(): string {
    return 'FREE_PLN';
  }

  static getFreeTrialDataProductName(): string {
    return 'FREE_DATA';
  }

  static getFreeTrialSmsProductName(): string {
    return 'FREE_SMS';
  }

  static getFreeTrialVoiceProductName(): string {
    return 'FREE_VOICE';
  }

  static getSimResourceProductName(): string {
    return 'RES_SIM';
  }

  static getESimResourceProductName(): string {
    return 'RES_ESIM';
  }

  static getMsisdnResourceProductName(): string {
    return 'RES_MSISDN';
  }

  static getPortabilityProductName(): string {
    return 'ZPORTAIN';
  }

  static getSimProductName(): string {
    return 'SIM';
  }

  static getESimGoodProductName(): string {
    return 'ESIM';
  }

  static getSimDeliveryProductName(): string {
    return 'SIMDELIVERY';
  }

  static getActivationBonusProductName(): string {
    return 'BZACTIVATIONREQUEST';
  }

  static getPromotionProductName(): string {
    return 'BZPROMO';
  }

  static getSuspensionProductName(): string {
    return 'ACTSUSPENSION';
  }

  static getReactivationProductName(): string {
    return 'ACTREACTIVATION';
  }

  static getSimSwapProductName(): string {
    return 'AZSIMSWAP';
  }

  static getMsisdnSwapProductName(): string {
    return 'AZMSISDNSWAP';
  }

  static getWalletProductName(): string {
    return 'ACT_WALLET';
  }

  static isSimDeliveryProductOffering(offering: OrderableOffering): boolean {
    return offering.name.includes('SIMDELIVERY');
  }

  static isServiceOption(code: string): boolean {
    return code.startsWith('O');
  }
}
