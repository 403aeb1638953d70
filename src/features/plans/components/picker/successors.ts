import type { CatalogOption } from '@/platform';

import { holdsOption, is5gPass } from '../../state';
import type { OnSelect } from './radioRows';

const SUCCESSORS: Readonly<Record<string, string>> = {
  OZUPHOTSPOTDATA2GB: 'OZUPHOTSPOTDATA6GB',
  OZUPHOTSPOTDATA5GB: 'OZUPHOTSPOTDATA6GB',
  OZVOICE50: 'OZVOICE_2_100',
  OZUPVOICE50: 'OZUPVOICE_2_100',
  OZVOICE100: 'OZVOICE_2_200',
  OZUPVOICE100: 'OZUPVOICE_2_200',
  OZVOICE200: 'OZVOICE400',
  OZUPVOICE200: 'OZUPVOICE400',
  OZVOICE2000: 'OZVOICE4000',
  OZUPVOICE2000: 'OZUPVOICE4000',
  OZDATA_2_10GB: 'OZDATA20GB',
  OZDATA_2_20GB: 'OZDATA30GB',
  OZDATA_2_30GB: 'OZDATA40GB',
  OZDATA_2_40GB: 'OZDATA40GB',
  OZDATA_2_100GB: 'OZDATA100GB',
};

/**
 * Finds the selected options of a type that are no longer on offer. Returns their successors that are on offer, and
 * then these old options.
 */
export function replacementOfRetired<Option extends CatalogOption>(
  type: string,
  offered: readonly Option[],
  selected: readonly Option[],
): Parameters<OnSelect<Option>> {
  const retired = selected.filter(option => option.type === type && !holdsOption(offered, option) && !is5gPass(option));
  return [offered.filter(option => retired.some(({ name }) => SUCCESSORS[name] === option.name)), retired];
}
