import type { OrderableOffering } from '../../records';
import { VlmrTelcoLibrary } from '../telco';

const SIM_DELIVERIES = ['AZSIMDELIVERY', 'AZCLASSICSIMDELIVERY', 'AZPREMIUMSIMDELIVERY'];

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

/** The codes of this operator's catalogue, where they differ from the telecom layer's. */
export class OperatorNames extends VlmrTelcoLibrary {
  static override getPlanProductName(): string {
    return 'PPELVAR';
  }

  static override getSimResourceProductName(): string {
    return 'RZSIM';
  }

  static override getESimResourceProductName(): string {
    return 'RZESIM';
  }

  static override getSimDeliveryProductName(): string {
    return 'AZSIMDELIVERY';
  }

  static override getReactivationProductName(): string {
    return 'AZREACTIVATION';
  }

  static override isSimDeliveryProductOffering(offering: OrderableOffering): boolean {
    return SIM_DELIVERIES.includes(offering.name);
  }

  static override getTopUpRegexMap(): Readonly<Record<string, RegExp>> {
    return TOP_UP_KINDS;
  }
}
