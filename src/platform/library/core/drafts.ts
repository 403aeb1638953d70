// Steps that all order builders share.

import type { OrderAction, OrderDraft, Price, ProductDraft, WireAmount } from '../../records';
import { required } from '../required';
import { setProductCharacteristicByName } from './characteristics';
import { addProductToOrder, instanciateProduct, type ProductRequest } from './orders';

/** An order, or only a list of items that are to be added to an order in a sandbox. */
export type ItemList = Pick<OrderDraft, 'orderItems'>;

/** Adds a product for the offering, and returns it so that the caller can complete it. */
export function addOfferingToOrder(order: ItemList, request: ProductRequest, action?: OrderAction): ProductDraft {
  const product = instanciateProduct(request);
  addProductToOrder(product, order, action);
  return product;
}

/** Sets every characteristic that the offering declares. If `valueOf` has no value for one, its default is removed. */
export function fillProductCharacteristics(product: ProductDraft, valueOf: (name: string) => unknown): void {
  for (const name of Object.keys(product.characteristics)) {
    setProductCharacteristicByName(product, name, valueOf(name));
  }
}

export function setFirstPrice(product: ProductDraft, figures: Partial<Price<WireAmount>>): void {
  const first = required(product.productPrices[0], `Price of ${product.name}`);
  product.productPrices[0] = { ...first, price: { ...first.price, ...figures } };
}

/** If `held` is true, the platform only checks and prices the order. */
export function holdIf(held: boolean | undefined, order: OrderDraft): OrderDraft {
  if (held) order.state = 'HELD';
  return order;
}
