import type { DeliveryPartnerQuote } from '@/platform';

export type DeliveryMethodType = 'STANDARD' | 'PREMIUM' | 'PREMIUM_LOW' | 'DROPSHIP';

export interface DeliveryMethodChoice {
  readonly id: string;
  readonly type: DeliveryMethodType;
  readonly disabled: boolean;
  /** Ringgit with tax, not cents. */
  readonly price: number;
  /** Days for a standard delivery, otherwise hours. */
  readonly duration: number | 'N/C';
  readonly characteristics: DeliveryPartnerQuote;
}

const TYPES: Partial<Record<string, DeliveryMethodType>> = { P: 'PREMIUM', PL: 'PREMIUM_LOW', D: 'DROPSHIP' };
const HOURS_PER_DAY = 24;

/** Whether a rider brings the SIM. The customer can then leave a remark for the rider. */
export const isExpress = (type: DeliveryMethodType) => type === 'PREMIUM' || type === 'PREMIUM_LOW';

function durationOf(type: DeliveryMethodType, hours?: number) {
  if (!hours) return 'N/C';
  return type === 'STANDARD' ? Math.floor(hours / HOURS_PER_DAY) : hours;
}

function choiceOf(partner: DeliveryPartnerQuote): DeliveryMethodChoice {
  const type = TYPES[partner.DeliveryType] ?? 'STANDARD';
  return {
    id: [partner.DeliveryType, partner.DeliveryPartner, partner.SLAHours].join('-'),
    type,
    disabled: isExpress(type) && partner.AvailabilityEndDT === null,
    price: (partner.Price ?? 0) + (partner.TaxAmount ?? 0),
    duration: durationOf(type, partner.SLAHours),
    characteristics: partner,
  };
}

/** Returns one standard delivery, then the pickups, then the express deliveries, each group with the slowest first. */
export function choicesOf(partners: readonly DeliveryPartnerQuote[]) {
  const choices = [...partners].sort((a, b) => (b.SLAHours ?? 0) - (a.SLAHours ?? 0)).map(choiceOf);
  return [
    ...choices.filter(({ type }) => type === 'STANDARD').slice(0, 1),
    ...choices.filter(({ type }) => type === 'DROPSHIP'),
    ...choices.filter(({ type }) => isExpress(type)),
  ];
}
