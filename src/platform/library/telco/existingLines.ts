import type {
  OrderableOffering,
  OrderDraft,
  Ouid,
  Product,
  ProductOffering,
  ProductPrice,
  WireAmount,
} from '../../records';
import type { OrderHead } from '../core/orders';
import { findAvailable } from '../dates';
import type { BonusChoice, SimChoice, VoucherChoice } from './lineItems';
import { NewLines } from './newLines';
import type { DeliveryDetails, NumberChoice, ProductOwner, ProductPlace, TaxExemptions } from './orderTypes';
import type { FormattedCatalog } from './types';

type PricedProduct = Readonly<{ name: string; productPrices?: readonly ProductPrice<WireAmount>[] | null }>;

type NumberRequest = ProductOwner &
  NumberChoice &
  Readonly<{ offerings: readonly OrderableOffering[]; msisdnSerialNumber?: string | null }>;

type OptionChange = Readonly<{
  currentProducts: readonly Product[];
  /** The chosen ones. Those of other categories than "OPTION" are ignored. */
  offerings: readonly OrderableOffering[];
  /** All options, by which the current ones are told from the line's other products. */
  optionOfferings: readonly ProductOffering[];
  taxExemptions?: TaxExemptions;
}>;

export type SimReplacement = ProductOwner &
  Readonly<{
    subscriptionOuid: Ouid;
    deliveryCharacteristics?: DeliveryDetails | null;
    taxExemptions?: TaxExemptions;
  }>;

const currentPriceOf = ({ productPrices }: PricedProduct) => findAvailable(productPrices)?.price;

/** Opening a subscription and activating its line in separate orders, and replacing a SIM by post. */
export class ExistingLines extends NewLines {
  static buildActivateLineOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    activation: SimChoice & BonusChoice & VoucherChoice,
  ): OrderDraft {
    this.addSimOrEsimToProductOrder(order, catalog, place, activation);
    this.addBonusesToProductOrder(order, catalog, place, activation);
    this.addVoucherToProductOrder(order, catalog, place, activation);
    return order;
  }

  /** Answers a longer list. A free trial has a plan of its own. */
  static addPlanAndSubscriptionToProductOfferings(
    catalog: FormattedCatalog,
    offerings: readonly OrderableOffering[],
  ): OrderableOffering[] {
    const isFreeTrial = offerings.some(({ name }) => name === this.getFreeTrialDataProductName());
    const planName = isFreeTrial ? this.getFreePlanProductName() : this.getPlanProductName();
    return [...offerings, this.getSubscriptionOffering(catalog), this.requireOffering(planName, catalog.allPlans)];
  }

  static addMsisdnAndPortaInProductToOrder(
    order: OrderDraft,
    catalog: FormattedCatalog | null | undefined,
    request: NumberRequest,
  ): void {
    if (!catalog) return;
    const { customerOuid, billingAccountOuid, portIn } = request;
    const targetProductOuid = this.requireOffering(this.getSubscriptionProductName(), request.offerings).ouid;
    const number = { resourceOuid: request.msisdnResourceOuid, serialNumber: request.msisdnSerialNumber, portIn };
    if (portIn) this.addPortabilityInToOrder(order, catalog, { targetProductOuid }, portIn);
    this.addMsisdnToProductOrder(order, catalog, { customerOuid, billingAccountOuid, targetProductOuid }, number);
  }

  static addNoChangeProductsToOrder(products: readonly Product[], order: OrderDraft): void {
    const kept = [
      this.getSubscriptionProductName(),
      this.getPlanProductName(),
      this.getMsisdnResourceProductName(),
      this.getPortabilityProductName(),
    ];
    this.addUnchangedProductsToOrder(
      products.filter(({ name }) => kept.includes(name)),
      order,
    );
  }

  static addUnchangedProductsToOrder(products: readonly Product[], order: OrderDraft): void {
    for (const product of products) this.addProductToOrder(this.copyProduct(product), order, 'NO_CHANGE');
  }

  /** Replaces all current options as soon as one of them isn't chosen again at its price. */
  static addOptionProductsToOrder(order: OrderDraft, place: ProductPlace, change: OptionChange): void {
    const startDateTime = Date.now();
    const chosen = change.offerings
      .filter(({ category }) => category.name === 'OPTION')
      .map(offering => this.instanciateProduct({ ...place, offering, taxExemptions: change.taxExemptions }));
    const current = this.getOptionsProductFromProductArray(change.currentProducts, change.optionOfferings);

    if (current.every(option => this.containsObject(option, chosen))) {
      this.addUnchangedProductsToOrder(current, order);
      return;
    }
    for (const option of chosen) this.addProductToOrder({ ...option, startDateTime }, order);
    for (const option of current) {
      const ended = { ...this.copyProduct(option), status: 'TERMINATED', endDateTime: startDateTime - 1 };
      this.addProductToOrder(ended, order, 'DELETE');
    }
  }

  /** Whether the list holds a product of the same name and the same current price. */
  static containsObject(product: PricedProduct, products: readonly PricedProduct[]): boolean {
    const price = currentPriceOf(product);
    return products
      .filter(({ name }) => name === product.name)
      .map(currentPriceOf)
      .some(
        other =>
          other?.taxIncludedAmount === price?.taxIncludedAmount && other?.dutyFreeAmount === price?.dutyFreeAmount,
      );
  }

  static getOptionsProductFromProductArray(
    products: readonly Product[],
    offerings: readonly ProductOffering[],
  ): Product[] {
    return products.filter(product => this.isProductInCatalog(product, offerings));
  }

  static buildSimReplacementOrder(
    request: SimReplacement & Pick<OrderHead, 'description'> & Readonly<{ offerings: readonly ProductOffering[] }>,
  ): OrderDraft {
    const { customerOuid, billingAccountOuid, subscriptionOuid: targetProductOuid, taxExemptions } = request;
    const order = this.initNotifyingOrder('ACT', request);
    const add = (name: string) => {
      const offering = this.requireOffering(name, request.offerings);
      const place = { customerOuid, billingAccountOuid, targetProductOuid };
      return this.addOfferingToOrder(order, { ...place, offering, taxExemptions });
    };
    this.setDeliveryCharacteristics(add(this.getSimDeliveryProductName()), request.deliveryCharacteristics);
    add(this.getSimProductName());
    return order;
  }
}
