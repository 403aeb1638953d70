import type { OrderAction, OrderDraft, Price, ProductDraft, WireAmount } from '../../records';
import { required } from '../required';
import { OrderModel, type ProductRequest } from './orders';

/** An order, or the bare list of items that is added to one in a sandbox. */
export type ItemList = Pick<OrderDraft, 'orderItems'>;

/** Stands for a customer and a billing account that don't exist yet. */
export const NO_OWNER = { customerOuid: 0, billingAccountOuid: 0 } as const;

/** The steps that all order builders share. */
export class Drafts extends OrderModel {
  /** Answers the product that the order now holds, for the builder to complete. */
  static addOfferingToOrder(order: ItemList, request: ProductRequest, action?: OrderAction): ProductDraft {
    const product = this.instanciateProduct(request);
    this.addProductToOrder(product, order, action);
    return product;
  }

  /** Sets every declared characteristic. One for which there is no value loses its default. */
  static fillProductCharacteristics(product: ProductDraft, valueOf: (name: string) => unknown): void {
    for (const name of Object.keys(product.characteristics)) {
      this.setProductCharacteristicByName(product, name, valueOf(name));
    }
  }

  static setFirstPrice(product: ProductDraft, figures: Partial<Price<WireAmount>>): void {
    const first = required(product.productPrices[0], `Price of ${product.name}`);
    product.productPrices[0] = { ...first, price: { ...first.price, ...figures } };
  }

  /** The platform checks and prices a held order, and carries nothing out. */
  static holdIf(held: boolean | undefined, order: OrderDraft): OrderDraft {
    if (held) order.state = 'HELD';
    return order;
  }
}
