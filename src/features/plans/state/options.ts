import type { CatalogOption, OptionCharacteristic } from '@/platform';

/**
 * An option as a picker hands it on. For data and texts, `characteristic` then holds the quantity that the code
 * names, in the code's unit ("10" for 10 GB), and the catalogue's own is kept beside it.
 */
export type ChosenOption = CatalogOption &
  Readonly<{ uiNormalized?: boolean; rawCharacteristic?: OptionCharacteristic | null; displayLabel?: string }>;

export type DataPlanType = 'quota' | 'unlimited';

type Coded = Readonly<{ name?: string }>;

/** The amount in the platform's units, whether or not a picker has rewritten the option. */
export const realCharacteristicOf = (option: Partial<Pick<ChosenOption, 'characteristic' | 'rawCharacteristic'>>) =>
  option.rawCharacteristic ?? option.characteristic;

export const ouidsOf = (options: readonly Pick<CatalogOption, 'ouid'>[]) => options.map(({ ouid }) => ouid);

/** By ouid: a rewritten option, or one that comes from a line, differs from the catalogue's in other fields. */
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

/** A code without "OZ" fits both kinds. */
export const fitsDataPlan = (option: Coded, kind: DataPlanType) =>
  kind === 'quota' ? !isOfUnlimitedPlan(option) : isOfUnlimitedPlan(option) || !codeHolds('OZ')(option);
