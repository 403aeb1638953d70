const DAYS_PER_CYCLE = 30;

type Characteristic = Readonly<{ name: string; characteristicValues?: readonly Readonly<{ value: string }>[] | null }>;

/** The part of the catalogue's offering for paying ahead that holds its terms. */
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

/** Reads the terms of an offering for paying ahead. A missing value counts as 0. */
export function validityTermsOf(validity: Validity | null | undefined): ValidityTerms {
  const characteristics = validity?.productSpecification.characteristics ?? [];
  const read = (wanted: string) =>
    Number(characteristics.find(({ name }) => name === wanted)?.characteristicValues?.[0]?.value) || 0;
  const days = read('DURATION');
  return { days, cycles: days / DAYS_PER_CYCLE, discount: read('DISCOUNT') };
}
