// The price list, available numbers and SIMs, and their deliveries.

import type {
  AgreementSpecification,
  Ouid,
  ProductOffering,
  Resource,
  ResourceDelivery,
  ResourceDeliveryEvent,
  ResourceSpecification,
} from '../records';
import type { RequestContext } from '../transport';
import { path, uriFilter, type Period } from './addresses';
import { asList, asRecord, type ApiRoots } from './ApiRoots';

export function fetchProductOfferings(roots: ApiRoots, context?: RequestContext) {
  return asList<ProductOffering>(roots.fetchFromPublicApi('/productOffering', context));
}

/** Returns the whole price list, and the retired offerings that the customer still uses. */
export function fetchSubscribedProductOfferings(roots: ApiRoots, context?: RequestContext) {
  return asList<ProductOffering>(roots.fetchFromPrivateApi('/productOffering', context));
}

export function fetchSubscribedProductOfferingsWithDateFilter(
  roots: ApiRoots,
  { begin, end }: Period,
  context?: RequestContext,
) {
  return asList<ProductOffering>(roots.fetchFromPrivateApi('/productOffering' + uriFilter({ begin, end }), context));
}

/** Returns the offerings with the prices that the platform works out for them. */
export function postProductOfferings(
  roots: ApiRoots,
  offerings: readonly ProductOffering[],
  { begin, end }: Partial<Period> = {},
  context?: RequestContext,
) {
  const query = begin === undefined || end === undefined ? '' : uriFilter({ begin, end });
  return asList<ProductOffering>(roots.postToPublicApi('/productOffering' + query, offerings, context));
}

export function fetchAgreementSpecification(roots: ApiRoots, context?: RequestContext) {
  return asList<AgreementSpecification>(roots.fetchFromPublicApi('/agreementSpecification', context));
}

export function fetchResourceSpecifications(roots: ApiRoots, context?: RequestContext) {
  return asList<ResourceSpecification>(roots.fetchFromPublicApi('/resourceSpecification', context));
}

export function fetchResourceSpecification(roots: ApiRoots, name: string, context?: RequestContext) {
  return asRecord<ResourceSpecification>(roots.fetchFromPublicApi(path`/resourceSpecification/name/${name}`, context));
}

export function fetchResourceWithSpecification(
  roots: ApiRoots,
  resourceSpecificationOuid: Ouid,
  context?: RequestContext,
) {
  return asList<Resource>(
    roots.fetchFromPublicApi(path`/resource/resourceSpecificationOuid/${resourceSpecificationOuid}`, context),
  );
}

export function fetchResourcesWithFilters(
  roots: ApiRoots,
  { resourceSpecificationOuid, like }: { resourceSpecificationOuid: Ouid; like: string },
  context?: RequestContext,
) {
  const query = uriFilter({ resourceSerialNumber: { like }, resourceSpecificationOuid });
  return asList<Resource>(roots.fetchFromPublicApi('/resource' + query, context));
}

export function fetchResourceWithResourceSpecificationOuidAndType(
  roots: ApiRoots,
  { resourceSpecificationOuid, type }: { resourceSpecificationOuid: Ouid; type: string },
  context?: RequestContext,
) {
  const query = uriFilter({ resourceSpecificationOuid, type });
  // This endpoint answers null when no number or SIM is available.
  return asList<Resource>(roots.fetchFromPublicApi('/resource' + query, context).then(answer => answer ?? []));
}

export function fetchResources(roots: ApiRoots, context?: RequestContext) {
  return asList<Resource>(roots.fetchFromPrivateApi('/resource', context));
}

export function fetchResourceDeliveries(roots: ApiRoots, context?: RequestContext) {
  return asList<ResourceDelivery>(roots.fetchFromPrivateApi('/resourceDelivery', context));
}

export function fetchResourceDeliveryEvent(roots: ApiRoots, deliveryId: string, context?: RequestContext) {
  return asList<ResourceDeliveryEvent>(
    roots.fetchFromPrivateApi(path`/resourceDeliveryEvent/deliveryId/${deliveryId}`, context),
  );
}
