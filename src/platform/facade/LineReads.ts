/*
 * Fetches a customer's records from the platform and has the formatter join them into lines,
 * usages, top-ups, orders and deliveries. The reads of lines and of top-ups go through
 * `getAllBasicInformations`, which combines products and resources with the preferences kept with
 * the login. Requests that don't depend on each other start together, and one that needs an
 * earlier answer, such as the read of the promotions, waits for it. When one request of a group
 * fails, the whole read rejects. The class stores nothing between calls, so its methods can be
 * called in any order.
 */
import type {
  AvailableTopUps,
  FormattedOrder,
  FormattedResourceDelivery,
  FormattedSubscription,
  SubscriptionLine,
  UsageBucket,
} from '../library';
import { findByOuid } from '../library/collections';
import { productsOf } from '../library/product';
import { required } from '../library/required';
import { findLine } from '../library/telco/lines';
import type { Ouid, Product, ProductOffering, ProductOrder } from '../records';
import type { RequestContext } from '../transport';
import { CatalogReads } from './CatalogReads';
import type { BasicInformations, NextPlan } from './types';

/** The customer's lines: what they hold, what is left on them, what they may buy and what is on its way. */
export class LineReads extends CatalogReads {
  /**
   * A null, undefined or empty `lineNumber` leaves `msisdnOffer` undefined, but the lines,
   * products and resources still cover the whole customer. Callers that want every line pass null.
   */
  async getAllBasicInformations(lineNumber?: string | null, context?: RequestContext): Promise<BasicInformations> {
    const [records, login] = await Promise.all([this.readLineRecords(context), this.api.fetchLogin(context)]);
    const { offerings, products, resources } = records;
    const customerPreference = login?.customerPreference;
    // The preferences hold the alias and rank that `changePhoneLinesPreferences` stores under each
    // number. Without a login the formatter gets undefined for them.
    const lines = this.formatter.getMsisdnsAndSubscriptions({ ...records, customerPreference });
    return {
      catalog: offerings,
      msisdnOffer: lineNumber ? this.formatter.getMsisdnOffer(offerings, products, lines, lineNumber) : undefined,
      msisdnsAndSubscriptions: lines,
      products,
      resources,
    };
  }

  /**
   * Kept apart from the login request so that `getUsages` can take the same four record sets
   * without reading the login. The offerings are the subscribed ones, not the list that
   * `fetchProductOfferings` gives.
   */
  private async readLineRecords(context?: RequestContext) {
    const [offerings, resourceSpecifications, products, resources] = await Promise.all([
      this.api.fetchSubscribedProductOfferings(context),
      this.api.fetchResourceSpecifications(context),
      this.api.fetchProducts(undefined, context),
      this.api.fetchResources(context),
    ]);
    return { offerings, resourceSpecifications, products, resources };
  }

  /** Every line, whatever its status, by rank. */
  async getSubscriptions(context?: RequestContext): Promise<FormattedSubscription[]> {
    const { catalog, msisdnsAndSubscriptions, products } = await this.getAllBasicInformations(null, context);
    // These wait for the first read because the promotion is looked up in the catalog that it
    // returns.
    const [promotions, orders] = await Promise.all([
      this.getPromoProducts(catalog, context),
      this.getProductOrders(context),
    ]);
    // A promotion that is already among the products is left out, so it doesn't appear twice. With
    // products A and B and promotions B and C, the result is A, B, C, and B is the copy from
    // `products`.
    const allProducts = [...products, ...promotions.filter(({ ouid }) => !findByOuid(products, ouid))];
    return this.formatter.getSubscriptions(msisdnsAndSubscriptions, catalog, allProducts, orders);
  }

  async getSubscriptionByLine(lineNumber: string, context?: RequestContext): Promise<FormattedSubscription | null> {
    const { catalog, msisdnsAndSubscriptions, products } = await this.getAllBasicInformations(lineNumber, context);
    // The search runs over the customer's own lines, so a number that isn't among them gives null.
    // Unlike `getSubscriptions`, this passes neither promotions nor orders to the formatter.
    const line = findLine(msisdnsAndSubscriptions, lineNumber);
    return line ? this.formatter.formatSubscription(line, catalog, products) : null;
  }

  /** @deprecated Use `getSubscriptionByLine`. */
  getOfferByLine(lineNumber: string, context?: RequestContext): Promise<FormattedSubscription | null> {
    console.warn('getOfferByLine is deprecated: use getSubscriptionByLine.');
    return this.getSubscriptionByLine(lineNumber, context);
  }

  async getPhoneLines(context?: RequestContext): Promise<SubscriptionLine[]> {
    return this.formatter.getPhoneLines((await this.getAllBasicInformations(null, context)).msisdnsAndSubscriptions);
  }

  /** Null for a number that isn't the customer's, and for a line that isn't in service. */
  async getUsages(lineNumber: string, context?: RequestContext): Promise<UsageBucket[] | null> {
    // Only the network buckets are asked for by number. The other records are the customer's, and
    // the formatter picks the line out of them by `msisdn`.
    const [records, networkBuckets] = await Promise.all([
      this.readLineRecords(context),
      this.api.fetchNetworkBuckets(lineNumber, context),
    ]);
    return this.formatter.getUsages({ ...records, networkBuckets, msisdn: lineNumber });
  }

  async getAvailableTopUps(lineNumber: string, context?: RequestContext): Promise<AvailableTopUps> {
    const { offer, offerings } = await this.readOfferAndCatalog(lineNumber, context);
    return this.formatter.getFormattedAllowedTopUps(offer, offerings);
  }

  async getAvailablePermanentTopUps(lineNumber: string, context?: RequestContext): Promise<AvailableTopUps> {
    const { offer, offerings } = await this.readOfferAndCatalog(lineNumber, context);
    // The `true` is the only difference from `getAvailableTopUps`: offer and price list are the
    // same.
    return this.formatter.getFormattedAllowedTopUps(offer, offerings, true);
  }

  async getAvailableTopUpsForType(
    { lineNumber, type }: Readonly<{ lineNumber: string; type: string }>,
    context?: RequestContext,
  ): Promise<AvailableTopUps> {
    const { offer, offerings } = await this.readOfferAndCatalog(lineNumber, context);
    return this.formatter.filterTopUpsForType(offer, offerings, type);
  }

  /**
   * Two price lists meet here. The line's offer is worked out from the subscribed offerings, while
   * the top-ups to choose from come from the list of `fetchProductOfferings`. Because of
   * `required`, the three callers can use `offer` without a check of their own.
   */
  private async readOfferAndCatalog(lineNumber: string, context?: RequestContext) {
    const [offerings, { msisdnOffer }] = await Promise.all([
      this.api.fetchProductOfferings(context),
      this.getAllBasicInformations(lineNumber, context),
    ]);
    return { offer: required(msisdnOffer, 'Line'), offerings };
  }

  /**
   * Needs a catalog that contains the promotion's offering. If the lookup finds none, the result
   * is an empty list and no products are requested.
   */
  getPromoProducts(offerings: readonly ProductOffering[], context?: RequestContext): Promise<readonly Product[]> {
    const promotion = this.formatter.getCatalogByProductName(this.formatter.getPromotionProductName(), offerings);
    return this.readProductsOf(promotion, context);
  }

  async getSimDeliveryProducts(context?: RequestContext): Promise<readonly Product[]> {
    const offerings = await this.api.fetchSubscribedProductOfferings(context);
    // Takes the first offering that matches. If there were several, the products of the later ones
    // would not be read.
    const delivery = offerings.find(offering => this.formatter.isSimDeliveryProductOffering(offering));
    return this.readProductsOf(delivery, context);
  }

  /**
   * An undefined offering gives an empty list without a request, so callers can pass on the result
   * of a lookup unchecked. It is protected rather than private because `OperatorReads` uses it
   * too.
   */
  protected async readProductsOf(offering: ProductOffering | undefined, context?: RequestContext) {
    return offering ? this.api.fetchProductsByProductOfferingOuid(offering.ouid, context) : [];
  }

  /** The promotions that still run on a line. */
  async getSubscribedOccurrenceLimitedProducts(subscriptionOuid: Ouid, context?: RequestContext): Promise<Product[]> {
    const products = await this.api.fetchProducts(undefined, context);
    // A product must pass three tests: it belongs to this subscription, its `LIFE_CYCLE` is
    // `OCCURRENCE_LIMITED`, and it is not terminated. The request covers all the customer's
    // products, so without the first test those of other lines would come through.
    const ofLine = products.filter(product => this.formatter.isProductParent(product, { ouid: subscriptionOuid }));
    return this.formatter
      .filterProductsByCharacteristic(ofLine, 'LIFE_CYCLE', 'OCCURRENCE_LIMITED')
      .filter(product => this.formatter.productIsNotTerminated(product));
  }

  /**
   * Reads its own products, resources and specifications, so it can be called without
   * `getAllBasicInformations`. `getSubscriptions` uses it to show orders with the lines.
   */
  async getProductOrders(context?: RequestContext): Promise<FormattedOrder[]> {
    const [orders, resources, products, specifications] = await Promise.all([
      this.api.fetchPendingProductOrders(context),
      this.api.fetchResources(context),
      this.api.fetchProducts(undefined, context),
      this.api.fetchResourceSpecifications(context),
    ]);
    return this.formatter.formatOrders(orders, resources, products, specifications);
  }

  /** Null while the platform doesn't know the order yet. */
  async getProductOrderBySandBoxUuid(uuid: string, context?: RequestContext): Promise<ProductOrder | null> {
    return this.api.fetchProductOrderBySandBoxUuid(uuid, context);
  }

  async getNextPlan(subscriptionOuid: Ouid, context?: RequestContext): Promise<NextPlan | null> {
    const { formatter } = this;
    const sandboxes = await this.api.fetchSandBoxes(context);
    const sandbox = formatter.getSubscriptionSandBoxByType(sandboxes, { subscriptionOuid, type: 'CHANGEPLAN' });
    // A planned change counts only once its sandbox is `VALIDATED` and carries an order. Checking
    // before the offerings are fetched saves that request for a customer who has no change
    // planned.
    if (sandbox?.status !== 'VALIDATED' || !sandbox.productOrder) return null;

    const offerings = await this.api.fetchSubscribedProductOfferings(context);
    const { allOptions, allBonus, allVouchers } = formatter.formatCatalog(offerings);
    const options = formatter.getOptionsAsSimpleArray(allOptions);
    // Bonuses and vouchers are matched as one list, which is why the last call below names both
    // categories. The options are matched without naming any.
    const bonuses = [...allBonus, ...allVouchers];
    const products = productsOf(sandbox.productOrder);
    return {
      options: formatter.getProductOfferingsByCategoryFromProducts(options, products),
      planCharacteristics: formatter.getProductPlanCharacteristics(sandbox.productOrder, offerings),
      uuid: sandbox.uuid,
      bonuses: formatter.getProductOfferingsByCategoryFromProducts(bonuses, products, 'BONUS,VOUCHER'),
    };
  }

  async getResourceDeliveries(context?: RequestContext): Promise<FormattedResourceDelivery[]> {
    const deliveries = await this.api.fetchResourceDeliveries(context);
    // Sends one request for events per delivery, all at once. The result keeps the order of
    // `deliveries`, whichever answer comes first, and one failed request rejects the whole list.
    // No deliveries give an empty list.
    return Promise.all(
      deliveries.map(async delivery => {
        const events = await this.api.fetchResourceDeliveryEvent(delivery.deliveryId, context);
        return this.formatter.formatResourceDelivery(delivery, events);
      }),
    );
  }
}
