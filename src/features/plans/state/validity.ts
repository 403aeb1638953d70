const DAYS_PER_CYCLE = 30;

type Characteristic = Readonly<{ name: string; characteristicValues?: readonly Readonly<{ value: string }>[] | null }>;

/** Of the catalogue's offering for paying ahead, what its terms are read from. */
export interface Validity {
  readonly productSpecification: {
    readonly characteristics?: readonly Characteristic[] | null;
  };
}

export interface ValidityTerms {
  readonly days: number;
  readonly cycles: number;
  /** Percent off the monthly price. */
  readonly discount: number;
}

/** What an offering for paying ahead says. What it lacks counts as 0. */
export function validityTermsOf(validity: Validity | null | undefined): ValidityTerms {
  const characteristics = validity?.productSpecification.characteristics ?? [];
  const read = (wanted: string) =>
    Number(characteristics.find(({ name }) => name === wanted)?.characteristicValues?.[0]?.value) || 0;
  const days = read('DURATION');
  return { days, cycles: days / DAYS_PER_CYCLE, discount: read('DISCOUNT') };
}

/** The cents for the whole validity. The discount is rounded as in the order, so a quote is never a cent off. */
export function upfrontPrice(monthly: number, { cycles, discount }: Pick<ValidityTerms, 'cycles' | 'discount'>) {
  const undiscounted = Math.max(0, monthly) * cycles;
  return Math.round(undiscounted - Math.round((undiscounted * discount) / 100));
}

/** A promotion that is worth more than the price makes it free, and no less. */
export const lessPromotion = (price: number, promotion: number | null | undefined) =>
  Math.max(0, price - (promotion ?? 0));
