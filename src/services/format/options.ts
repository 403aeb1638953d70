import type { CatalogOption, NamedCharacteristic } from '@/platform';

import { formatValue } from './formatValue';
import { sortBy } from './sorting';

interface Option {
  readonly type?: string;
  readonly name?: string;
}

export interface FormattedOptions<Item> {
  /** Data, calls, texts and the like, in that order. */
  readonly creditable: readonly Item[];
  /** Add-ons. */
  readonly service: readonly Item[];
}

/** Stands for an allowance that isn't chosen yet. */
type OptionPlaceholder = Pick<CatalogOption, 'type'> & Partial<CatalogOption>;

const PLACEHOLDERS: readonly OptionPlaceholder[] = [{ type: 'DATA' }, { type: 'VOICE' }, { type: 'SMS' }];

export function getFormattedOptions<Item extends Option>(options: readonly Item[]): FormattedOptions<Item> {
  const creditable = options.filter(({ type }) => type !== 'DEFAULT');
  return {
    creditable: sortBy(creditable, 'type'),
    service: options.filter(({ type, name }) => type === 'DEFAULT' && name !== 'UPFRONT_PAYMENT'),
  };
}

const defaultIfEmpty = <Item>(options: readonly Item[]): readonly (Item | OptionPlaceholder)[] =>
  options.length > 0 ? options : PLACEHOLDERS;

export const getFormattedOptionsWithDefault = <Item extends Option>(options: readonly Item[]) =>
  getFormattedOptions(defaultIfEmpty(options));

const isDataCredit = (entry: CatalogOption['characteristics'][number]): entry is NamedCharacteristic =>
  entry.name === 'DATA_CREDIT';

/** Finds the free 5G data among the options. Its label is a text such as "25GB". */
export function getFormatted5gFreePass(options?: readonly Partial<CatalogOption>[] | null) {
  const freePass = options?.find(({ type }) => type === 'PASS_5G_DATA')?.characteristics?.find(isDataCredit);
  if (!freePass) return { freePass: null, value: null, unit: null, label: null };
  const { value, unit } = freePass;
  return { freePass, value, unit, label: formatValue(value, unit).replace(' ', '') };
}
