import type { FastifyReply } from 'fastify';

import { offeringsOnSale, retiredOfferings } from '../data/catalogue';
import { priceOfAmounts } from '../data/offering';
import { promotions } from '../data/outcomes';
import { badRequest, listOf, optional, record, shape, text } from '../input';
import type { Customer } from '../records';

// By far the largest answer, and always the same: written once.
const onSale = offeringsOnSale.map(offering => JSON.stringify(offering)).join(',');

/** Everything on sale, and for a customer also the retired offerings still in use. */
export function sendCatalogue(reply: FastifyReply, customer?: Customer) {
  const stillUsed = retiredOfferings.filter(({ ouid }) =>
    customer?.product.some(product => product.productOfferingOuid === ouid),
  );
  return reply
    .type('application/json')
    .send(`[${[onSale, ...stillUsed.map(offering => JSON.stringify(offering))].join(',')}]`);
}

const readPromotion = shape({
  productSpecification: shape({
    characteristics: listOf(shape({ name: text, characteristicValues: listOf(shape({ value: optional(text) })) })),
  }),
  productsOfferingPrices: listOf(record),
});

/** The list as it came, its first offering priced by the typed code: negative for a discount, 0 for an unknown code. */
export function pricePromotion(body: unknown) {
  const [first, ...others] = listOf(record)(body, 'body');
  if (!first) throw badRequest('body must hold an offering');
  const { productSpecification, productsOfferingPrices } = readPromotion(first, 'body[0]');
  const typed = productSpecification.characteristics.find(({ name }) => name === 'DYN_PROMO_CODE');
  const off = promotions.get(typed?.characteristicValues[0]?.value?.toUpperCase());
  const priced = { ...productsOfferingPrices[0], price: priceOfAmounts(off ? -off : 0) };
  return [{ ...first, productsOfferingPrices: [priced] }, ...others];
}
