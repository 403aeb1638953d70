import { VlmrLibrary, type FormattedCatalog, type ProductOffering } from '@/platform';

import { holdsOption, type ChosenOption } from './options';

/** The priced offerings with which an order pays these options ahead. None without a validity. */
export function paidAheadOfferings(
  validity: ProductOffering | null,
  options: readonly ChosenOption[],
  catalog: FormattedCatalog,
) {
  const chosen = (catalog.OPTION ?? []).filter(offering => holdsOption(options, offering));
  return VlmrLibrary.updateUpfrontProductOfferings(validity, chosen, catalog);
}
