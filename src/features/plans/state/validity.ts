const DAYS_PER_CYCLE = 30;

type Characteristic = Readonly<{ name: string; characteristicValues?: readonly Readonly<{ value: string }>[] | null }>;

/** Of the catalogue's offering for paying ahead, what its terms are read from. */
export interface Validity {
  readonly productSpecification: {
    readonly characteristics?: readonly Characteristic[] | null;
  };
}

interface ValidityTerms {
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
