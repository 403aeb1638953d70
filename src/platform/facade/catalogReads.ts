// What is on sale: the price list, available numbers and eSIMs.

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
import { unreadableAnswer, type RequestContext } from '../transport';
import type { Client } from './Client';
import type { CatalogPlan, FreeNumber } from './types';

/**
 * Returns the price list in the app's form. The private list also has retired offerings that the customer still uses.
 */
export async function getCatalog(client: Client, isPublic = true, context?: RequestContext): Promise<FormattedCatalog> {
  const specifications = await client.api.fetchResourceSpecifications(context);
  return client.formatter.formatCatalog(await getUnformattedCatalog(client, isPublic, context), specifications);
}

/**
 * Gives the offerings as the platform sends them. getCatalog builds on it, and callers that need
 * the raw records can use it directly.
 */
export function getUnformattedCatalog(
  client: Client,
  isPublic = true,
  context?: RequestContext,
): Promise<readonly ProductOffering[]> {
  return isPublic ? client.api.fetchProductOfferings(context) : client.api.fetchSubscribedProductOfferings(context);
}

export async function getAllPlans(client: Client, context?: RequestContext): Promise<CatalogPlan[]> {
  const { allPlans } = await getCatalog(client, true, context);
  return allPlans.map(plan => {
    // Picks four fields of the bundle, so whatever else formatBundle returns stays out of the
    // result. A new field for the app has to be added here and in CatalogPlan.
    const { characteristics, periodicity, price, taxes } = client.formatter.formatBundle(plan);
    return { characteristics, periodicity, price, taxes };
  });
}

export async function getAvailableOptions(client: Client, context?: RequestContext): Promise<OptionGroups> {
  const { allPlans, allOptions } = await getCatalog(client, true, context);
  // The options depend on the plan, so the plan is looked up first by the name that the formatter
  // knows. Plan and options come from the same catalog, which lets getAllowedOptions match them.
  const plan = client.formatter.requireOffering(client.formatter.getPlanProductName(), allPlans);
  return client.formatter.formatOptions(client.formatter.getAllowedOptions(plan, allOptions));
}

export async function getAddons(
  client: Client,
  offerings?: readonly ProductOffering[] | null,
): Promise<CatalogOption[]> {
  // Null and undefined make it fetch the public list. An empty list counts as given and is used as
  // it is. The fetch runs without a request context, because this function takes none.
  return client.formatter.extractAddons(offerings ?? (await client.api.fetchProductOfferings()));
}

/**
 * Reads the public price list and lets the formatter pick the offerings of one category that go
 * with the given ouids. The formatter takes the category before the ouids, the other way round
 * than this function.
 */
export async function getMandatoryProductOfferingByCategory(
  client: Client,
  offeringOuids: readonly Ouid[],
  categoryName: string,
  context?: RequestContext,
): Promise<ProductOffering[]> {
  const offerings = await client.api.fetchProductOfferings(context);
  return client.formatter.getMandatoryProductOfferingByCategory(offerings, categoryName, offeringOuids);
}

export function getMandatoryBonuses(
  client: Client,
  offeringOuids: readonly Ouid[],
  context?: RequestContext,
): Promise<ProductOffering[]> {
  // For the ouid of OZDATA40GB the sample data gives the bonus BZEXTRA5GB.
  return getMandatoryProductOfferingByCategory(client, offeringOuids, 'BONUS', context);
}

export async function getReferralBonuses(client: Client, context?: RequestContext): Promise<ReferralBonuses | null> {
  return client.formatter.getReferralBonuses(await client.api.fetchProductOfferings(context));
}

/** Asks the platform what a promotion code is worth. If it is worth nothing, rejects with "PROMO_NOT_AVAILABLE". */
export async function getPromoCode(client: Client, code: string, context?: RequestContext): Promise<PromoInfo> {
  const { formatter } = client;
  const offerings = await client.api.fetchProductOfferings(context);
  const promotion = formatter.requireOffering(formatter.getPromotionProductName(), offerings);
  // The code travels to the platform as the value of this characteristic, inside the specification
  // of the general promotion product. There is no separate offering to look up for each code.
  const productSpecification = formatter.setCharacteristicInValueListByName(
    promotion.productSpecification,
    'DYN_PROMO_CODE',
    code,
  );
  // Sends a new object with the filled-in specification in place of the old one, and gets it back
  // with a price. One offering is sent, so the first of the answer is the one that matters.
  const [priced] = await client.api.postProductOfferings([{ ...promotion, productSpecification }], undefined, context);
  // Without an answer, without a price or with a price of 0, the code is worth nothing. A discount
  // is negative, for instance -500 for the sample code SUMMER, and passes this check.
  if (!priced || !formatter.getCatalogPrice(priced)?.taxIncludedAmount) throw new Error('PROMO_NOT_AVAILABLE');
  return formatter.formatPromo(priced, offerings);
}

export async function getRoamingBundle(client: Client, context?: RequestContext): Promise<Groups<RoamingBundle>> {
  const { allRoaming } = await getCatalog(client, true, context);
  // The groups keep their keys and each offering becomes a bundle. The arrow function makes sure
  // that formatBundle gets the offering alone, without the index that map would add.
  return mapValues(allRoaming, offerings => offerings.map(offering => client.formatter.formatBundle(offering)));
}

// These two always use the telecom layer's product names, never the operator's.

export function getESimProductPrice(client: Client, context?: RequestContext): Promise<number | undefined> {
  return getPriceByName(client, VlmrTelcoLibrary.getESimResourceProductName(), context);
}

export function getSimProductPrice(client: Client, context?: RequestContext): Promise<number | undefined> {
  return getPriceByName(client, VlmrTelcoLibrary.getSimProductName(), context);
}

/**
 * Looks the name up in the public price list and gives the price with tax. The result is undefined
 * if there is no such offering or it has no price. A price of 0 is returned as 0, so callers must
 * not treat it as missing.
 */
async function getPriceByName(client: Client, name: string, context?: RequestContext) {
  const offering = client.formatter.getCatalogByProductName(name, await client.api.fetchProductOfferings(context));
  return offering && client.formatter.getCatalogPrice(offering)?.taxIncludedAmount;
}

/**
 * Reads the agreement specifications and keeps those that belong to the given offerings. The dates
 * are not looked at here, which is what getCurrentAgreements adds.
 */
export async function getAgreements(
  client: Client,
  offerings: readonly OrderableOffering[],
  context?: RequestContext,
): Promise<AgreementSpecification[]> {
  const specifications = await client.api.fetchAgreementSpecification(context);
  return client.formatter.getAgreementSpecificationsForProductOfferings(offerings, specifications);
}

export async function getCurrentAgreements(
  client: Client,
  offerings: readonly OrderableOffering[],
  context?: RequestContext,
): Promise<AgreementSpecification[]> {
  // The arrow function passes the agreement alone. Handing isAvailableForDate to filter directly
  // would give it the index as a second argument.
  return (await getAgreements(client, offerings, context)).filter(agreement => isAvailableForDate(agreement));
}

/** Returns numbers that the customer can choose. With a pattern, only numbers that contain it. */
export async function getAvailablePhoneNumbers(
  client: Client,
  pattern?: string | null,
  context?: RequestContext,
): Promise<FreeNumber[]> {
  // Both reads below search by the ouid of this specification, so it has to be known first.
  const specification = await client.api.fetchResourceSpecification('msisdn', context);
  // Rejects instead of returning an empty list, which would look as if no numbers were free.
  if (!specification) throw unreadableAnswer();
  // An empty pattern counts as no pattern, so null, undefined and '' lead to the unfiltered read.
  const resources = await (pattern
    ? client.api.fetchResourcesWithFilters({ resourceSpecificationOuid: specification.ouid, like: pattern }, context)
    : client.api.fetchResourceWithSpecification(specification.ouid, context));
  return resources.map(({ ouid, resourceSerialNumber }) => ({ ouid, phoneNumber: resourceSerialNumber }));
}

export async function getAvailableEsimSerialNumber(client: Client, context?: RequestContext): Promise<string | null> {
  const specification = await client.api.fetchResourceSpecification('Sim', context);
  // Unlike the phone numbers above, an unreadable specification gives null here. The caller can't
  // tell it from the case that no eSIM is free.
  if (!specification) return null;
  const query = { resourceSpecificationOuid: specification.ouid, type: 'eSIM' };
  // Takes the first match. An empty list leaves free undefined, and the result is then null.
  const [free] = await client.api.fetchResourceWithResourceSpecificationOuidAndType(query, context);
  return free?.resourceSerialNumber ?? null;
}

/** Resolves if the customer can keep this number when she changes to this operator. */
export async function getOperator(client: Client, lineNumber: string, context?: RequestContext): Promise<unknown> {
  // The function is async, so a number that can't be part of a path leads to a rejection and not
  // to a throw at the call.
  return client.api.getOperator(lineNumber, context);
}
