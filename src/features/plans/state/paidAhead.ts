import { VlmrLibrary, type FormattedCatalog, type ProductOffering } from '@/platform';

import { holdsOption, type ChosenOption } from './options';

/**
 * Returns the priced offerings that an order needs to pay the plan and these options ahead. None without a validity.
 */
export function paidAheadOfferings(
  validity: ProductOffering | null,
  options: readonly Pick<ChosenOption, 'ouid'>[],
  catalog: FormattedCatalog,
) {
  const chosen = (catalog.OPTION ?? []).filter(offering => holdsOption(options, offering));
  return VlmrLibrary.updateUpfrontProductOfferings(validity, [...(catalog.PLAN ?? []).slice(0, 1), ...chosen], catalog);
}
