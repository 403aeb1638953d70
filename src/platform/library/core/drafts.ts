// The steps that all order builders share.

import type { OrderAction, OrderDraft, Price, ProductDraft, WireAmount } from '../../records';
import { required } from '../required';
import { setProductCharacteristicByName } from './characteristics';
import { addProductToOrder, instanciateProduct, type ProductRequest } from './orders';

/** An order, or the bare list of items that is added to one in a sandbox. */
export type ItemList = Pick<OrderDraft, 'orderItems'>;

/** Answers the product that the order now holds, for the builder to complete. */
export function addOfferingToOrder(order: ItemList, request: ProductRequest, action?: OrderAction): ProductDraft {
  const product = instanciateProduct(request);
  addProductToOrder(product, order, action);
  return product;
}

/** Sets every declared characteristic. One for which there is no value loses its default. */
export function fillProductCharacteristics(product: ProductDraft, valueOf: (name: string) => unknown): void {
  for (const name of Object.keys(product.characteristics)) {
    setProductCharacteristicByName(product, name, valueOf(name));
  }
}

export function setFirstPrice(product: ProductDraft, figures: Partial<Price<WireAmount>>): void {
  const first = required(product.productPrices[0], `Price of ${product.name}`);
  product.productPrices[0] = { ...first, price: { ...first.price, ...figures } };
}

/** The platform checks and prices a held order, and carries nothing out. */
export function holdIf(held: boolean | undefined, order: OrderDraft): OrderDraft {
  if (held) order.state = 'HELD';
  return order;
}
