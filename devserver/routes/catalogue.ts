import type { FastifyReply } from 'fastify';

import { offeringsOnSale, retiredOfferings } from '../data/catalogue';
import { priceOfAmounts } from '../data/offering';
import { promotions } from '../data/outcomes';
import { badRequest, listOf, optional, record, shape, text } from '../input';
import type { Customer } from '../records';

// By far the largest answer, and always the same, so it is turned into JSON only once.
const onSale = offeringsOnSale.map(offering => JSON.stringify(offering)).join(',');

/** Sends everything on sale. For a customer it adds the retired offerings that she still uses. */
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

/**
 * Returns the given offerings, the first one priced by the promotion code that the customer typed: negative for a
 * discount, 0 for an unknown code.
 */
export function pricePromotion(body: unknown) {
  const [first, ...others] = listOf(record)(body, 'body');
  if (!first) throw badRequest('body must hold an offering');
  const { productSpecification, productsOfferingPrices } = readPromotion(first, 'body[0]');
  const typed = productSpecification.characteristics.find(({ name }) => name === 'DYN_PROMO_CODE');
  const off = promotions.get(typed?.characteristicValues[0]?.value?.toUpperCase());
  const priced = { ...productsOfferingPrices[0], price: priceOfAmounts(off ? -off : 0) };
  return [{ ...first, productsOfferingPrices: [priced] }, ...others];
}
