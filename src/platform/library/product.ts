import type { OrderDraft, Product, ProductDraft, ProductOrder } from '../records';
import { isCreditName } from './offering';

export const productsOf = (order: ProductOrder | null | undefined): Product[] =>
  order?.orderItems?.map(item => item.product) ?? [];

/** Returns the credits that a product gives, each as its name and its amount. */
export const creditEntriesOf = (product: Product): [name: string, amount: string][] =>
  Object.entries(product.characteristics ?? {})
    .filter(([name]) => isCreditName(name))
    .map(([name, amount = '']) => [name, amount]);

/** Returns the products that an order creates, without those that the customer already has. */
export const newProductsOf = ({ orderItems }: Pick<OrderDraft, 'orderItems'>) =>
  orderItems.map(({ product }) => product).filter((product): product is ProductDraft => product.ouid === undefined);
