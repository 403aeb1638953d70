import type { CatalogOption, OptionCharacteristic } from '@/platform';

/**
 * An option as a picker passes it on. For data and texts, the picker replaces `characteristic` with the quantity in the
 * option's code ("10" for 10 GB), and keeps the catalogue's value in `rawCharacteristic`.
 */
export type ChosenOption = CatalogOption &
  Readonly<{ uiNormalized?: boolean; rawCharacteristic?: OptionCharacteristic | null; displayLabel?: string }>;

/** The two kinds of plan: data up to a quota, or unlimited data. */
export type DataPlanType = 'quota' | 'unlimited';

type Coded = Readonly<{ name?: string }>;

/** Returns the amount in the platform's units, also for an option that a picker has rewritten. */
export const realCharacteristicOf = (option: Partial<Pick<ChosenOption, 'characteristic' | 'rawCharacteristic'>>) =>
  option.rawCharacteristic ?? option.characteristic;

export const ouidsOf = (options: readonly Pick<CatalogOption, 'ouid'>[]) => options.map(({ ouid }) => ouid);

/** Compares the ouid only: an option from a picker or from a line differs from the catalogue's in other fields. */
export const holdsOption = (options: readonly Pick<CatalogOption, 'ouid'>[], { ouid }: Pick<CatalogOption, 'ouid'>) =>
  options.some(option => option.ouid === ouid);

export const optionOfType = <Option extends Readonly<{ type?: string }>>(options: readonly Option[], wanted: string) =>
  options.find(({ type }) => type === wanted);

export const isAddOn = ({ type }: Readonly<{ type?: string }>) => type === 'DEFAULT';
export const isUpfrontPayment = ({ name }: Coded) => name === 'UPFRONT_PAYMENT';

const codeHolds =
  (mark: string) =>
  ({ name = '' }: Coded) =>
    name.includes(mark);

export const isOfUnlimitedPlan = codeHolds('OZUP');
export const isUnlimitedData = codeHolds('OZUPDATA');
export const is5gPass = codeHolds('OZ5G');

/** An option without "OZ" in its code fits both kinds of plan. */
export const fitsDataPlan = (option: Coded, kind: DataPlanType) =>
  kind === 'quota' ? !isOfUnlimitedPlan(option) : isOfUnlimitedPlan(option) || !codeHolds('OZ')(option);
