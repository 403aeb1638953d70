/*
 * Puts this operator's API client and library in place of the general ones and adds reads that
 * need them. The inherited operations go through the same `api` and `formatter` fields, so they
 * use the replacements too. Bonuses are looked up by name in the price list, and subsidy products
 * by name among the subscribed offerings. The remaining methods hand a request to `api` and return
 * its answer.
 */
import { VelmoraAPI } from '../api';
import { VlmrLibrary, type BonusInfo } from '../library';
import type {
  DeliveryCheckRequest,
  DeliveryEligibility,
  DropshipLocationRequest,
  DropshipLocations,
  OpaqueRecord,
  Product,
} from '../records';
import type { Fetch, PlatformConfig, RequestContext } from '../transport';
import { VelmoraTelco } from './VelmoraTelco';

/** The facade on this operator's endpoints and library, with the reads that only this operator has. */
export class OperatorReads extends VelmoraTelco {
  override readonly api: VelmoraAPI;
  override readonly formatter = VlmrLibrary;

  /**
   * Both clients get the same `config` and `fetch`. The two overrides take effect only after
   * `super` returns, so a base constructor that reads `api` or `formatter` doesn't see them yet.
   */
  constructor(config: () => PlatformConfig, fetch: Fetch) {
    super(config, fetch);
    this.api = new VelmoraAPI(config, fetch);
  }

  async getBonus(productName: string, context?: RequestContext): Promise<BonusInfo> {
    return this.formatter.getBonusInfo(productName, await this.api.fetchProductOfferings(context));
  }

  getActivationBonus(context?: RequestContext): Promise<BonusInfo> {
    return this.getBonus('BZACTIVATION', context);
  }

  getGodchildBonus(context?: RequestContext): Promise<BonusInfo> {
    return this.getBonus('BGODCHILD', context);
  }

  /**
   * Gives undefined, and does not reject, when the answer is empty.
   */
  async getDirectBankingOrderId(context?: RequestContext): Promise<string | undefined> {
    return (await this.api.generateId('directBankingOrderId', context))?.directBankingOrderId;
  }

  postDeliveryCheck(request: DeliveryCheckRequest, context?: RequestContext): Promise<DeliveryEligibility | null> {
    return this.api.postDeliveryCheck(request, context);
  }

  postDropshipLocationRequest(
    request: DropshipLocationRequest,
    context?: RequestContext,
  ): Promise<DropshipLocations | null> {
    return this.api.postDropshipLocationRequest(request, context);
  }

  // The government's data subsidy.

  getJaringanPrihatinEligibility(context?: RequestContext): Promise<OpaqueRecord | null> {
    return this.api.getJaringanPrihatinEligiblity(context);
  }

  getCurrentJaringanPrihatinRegistration(context?: RequestContext): Promise<Product | undefined> {
    // The name differs from the one used for ordering: `registerToJaringanPrihatin` orders
    // `PRIHATIN_REGISTRATION_REQUEST`, while the registration that results is looked for here
    // without the suffix.
    return this.findProductWithoutEnd('PRIHATIN_REGISTRATION', context);
  }

  getLimitedOccurrenceJaringanPrihatinSachet(context?: RequestContext): Promise<Product | undefined> {
    return this.findProductWithoutEnd('TZDATASP1H2GBB40', context);
  }

  /**
   * Finds the offering by name first, then reads the customer's products of it. If the offering
   * isn't among the subscribed ones, `readProductsOf` gives an empty list and the result is
   * undefined.
   */
  private async findProductWithoutEnd(offeringName: string, context?: RequestContext) {
    const offerings = await this.api.fetchSubscribedProductOfferings(context);
    const products = await this.readProductsOf(
      this.formatter.getCatalogByProductName(offeringName, offerings),
      context,
    );
    // Any end date rules a product out, even one in the future: a product that ends tomorrow is
    // passed over. Of several without an end, the first is taken.
    return products.find(product => !product.endDateTime);
  }
}
