import {
  isAvailableForDate,
  type CatalogOption,
  type FormattedCatalog,
  type Groups,
  type OptionGroups,
  type PromoInfo,
  type ReferralBonuses,
  type RoamingBundle,
} from '../library';
import { mapValues } from '../library/collections';
import { VlmrTelcoLibrary } from '../library/telco';
import type { AgreementSpecification, OrderableOffering, Ouid, ProductOffering } from '../records';
import type { RequestContext } from '../transport';
import { FacadeBase } from './FacadeBase';
import type { CatalogPlan, FreeNumber } from './types';

/** What is on sale: the price list, free numbers and eSIMs. */
export class CatalogReads extends FacadeBase {
  /** The private list also holds the retired offerings that the customer still uses. */
  async getCatalog(isPublic = true, context?: RequestContext): Promise<FormattedCatalog> {
    const specifications = await this.api.fetchResourceSpecifications(context);
    return this.formatter.formatCatalog(await this.getUnformattedCatalog(isPublic, context), specifications);
  }

  getUnformattedCatalog(isPublic = true, context?: RequestContext): Promise<readonly ProductOffering[]> {
    return isPublic ? this.api.fetchProductOfferings(context) : this.api.fetchSubscribedProductOfferings(context);
  }

  async getAllPlans(context?: RequestContext): Promise<CatalogPlan[]> {
    const { allPlans } = await this.getCatalog(true, context);
    return allPlans.map(plan => {
      const { characteristics, periodicity, price, taxes } = this.formatter.formatBundle(plan);
      return { characteristics, periodicity, price, taxes };
    });
  }

  async getAvailableOptions(context?: RequestContext): Promise<OptionGroups> {
    const { allPlans, allOptions } = await this.getCatalog(true, context);
    const plan = this.formatter.requireOffering(this.formatter.getPlanProductName(), allPlans);
    return this.formatter.formatOptions(this.formatter.getAllowedOptions(plan, allOptions));
  }

  async getAddons(offerings?: readonly ProductOffering[] | null): Promise<CatalogOption[]> {
    return this.formatter.extractAddons(offerings ?? (await this.api.fetchProductOfferings()));
  }

  async getMandatoryProductOfferingByCategory(
    offeringOuids: readonly Ouid[],
    categoryName: string,
    context?: RequestContext,
  ): Promise<ProductOffering[]> {
    const offerings = await this.api.fetchProductOfferings(context);
    return this.formatter.getMandatoryProductOfferingByCategory(offerings, categoryName, offeringOuids);
  }

  getMandatoryBonuses(offeringOuids: readonly Ouid[], context?: RequestContext): Promise<ProductOffering[]> {
    return this.getMandatoryProductOfferingByCategory(offeringOuids, 'BONUS', context);
  }

  async getReferralBonuses(context?: RequestContext): Promise<ReferralBonuses | null> {
    return this.formatter.getReferralBonuses(await this.api.fetchProductOfferings(context));
  }

  /** Has the platform price a promotion code. One that is worth nothing rejects with "PROMO_NOT_AVAILABLE". */
  async getPromoCode(code: string, context?: RequestContext): Promise<PromoInfo> {
    const { formatter } = this;
    const offerings = await this.api.fetchProductOfferings(context);
    const promotion = formatter.requireOffering(formatter.getPromotionProductName(), offerings);
    const productSpecification = formatter.setCharacteristicInValueListByName(
      promotion.productSpecification,
      'DYN_PROMO_CODE',
      code,
    );
    const [priced] = await this.api.postProductOfferings([{ ...promotion, productSpecification }], undefined, context);
    if (!priced || !formatter.getCatalogPrice(priced)?.taxIncludedAmount) throw new Error('PROMO_NOT_AVAILABLE');
    return formatter.formatPromo(priced, offerings);
  }

  async getRoamingBundle(context?: RequestContext): Promise<Groups<RoamingBundle>> {
    const { allRoaming } = await this.getCatalog(true, context);
    return mapValues(allRoaming, offerings => offerings.map(offering => this.formatter.formatBundle(offering)));
  }

  // These two go by the telecom layer's own names, whatever the formatter.

  getESimProductPrice(context?: RequestContext): Promise<number | undefined> {
    return this.getPriceByName(VlmrTelcoLibrary.getESimResourceProductName(), context);
  }

  getSimProductPrice(context?: RequestContext): Promise<number | undefined> {
    return this.getPriceByName(VlmrTelcoLibrary.getSimProductName(), context);
  }

  private async getPriceByName(name: string, context?: RequestContext) {
    const offering = this.formatter.getCatalogByProductName(name, await this.api.fetchProductOfferings(context));
    return offering && this.formatter.getCatalogPrice(offering)?.taxIncludedAmount;
  }

  async getAgreements(
    offerings: readonly OrderableOffering[],
    context?: RequestContext,
  ): Promise<AgreementSpecification[]> {
    const specifications = await this.api.fetchAgreementSpecification(context);
    return this.formatter.getAgreementSpecificationsForProductOfferings(offerings, specifications);
  }

  async getCurrentAgreements(
    offerings: readonly OrderableOffering[],
    context?: RequestContext,
  ): Promise<AgreementSpecification[]> {
    const now = Date.now();
    return (await this.getAgreements(offerings, context)).filter(agreement => isAvailableForDate(agreement, now));
  }

  /** With a pattern, only the free numbers that contain it. */
  async getAvailablePhoneNumbers(pattern?: string | null, context?: RequestContext): Promise<FreeNumber[]> {
    const specification = await this.api.fetchResourceSpecification('msisdn', context);
    if (!specification) return [];
    const resources = await (pattern
      ? this.api.fetchResourcesWithFilters({ resourceSpecificationOuid: specification.ouid, like: pattern }, context)
      : this.api.fetchResourceWithSpecification(specification.ouid, context));
    return resources.map(({ ouid, resourceSerialNumber }) => ({ ouid, phoneNumber: resourceSerialNumber }));
  }

  async getAvailableEsimSerialNumber(context?: RequestContext): Promise<string | null> {
    const specification = await this.api.fetchResourceSpecification('Sim', context);
    if (!specification) return null;
    const query = { resourceSpecificationOuid: specification.ouid, type: 'eSIM' };
    const [free] = await this.api.fetchResourceWithResourceSpecificationOuidAndType(query, context);
    return free?.resourceSerialNumber ?? null;
  }

  /** Succeeds when the number can be brought along. */
  async getOperator(lineNumber: string, context?: RequestContext): Promise<unknown> {
    return this.api.getOperator(lineNumber, context);
  }
}
