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
import { asList, asRecord, ApiRoots } from './ApiRoots';

/** The price list, free numbers and SIMs, and their deliveries. */
export class CatalogEndpoints extends ApiRoots {
  fetchProductOfferings(context?: RequestContext) {
    return asList<ProductOffering>(this.fetchFromPublicApi('/productOffering', context));
  }

  /** The whole price list, and the retired offerings that the customer still uses. */
  fetchSubscribedProductOfferings(context?: RequestContext) {
    return asList<ProductOffering>(this.fetchFromPrivateApi('/productOffering', context));
  }

  fetchSubscribedProductOfferingsWithDateFilter({ begin, end }: Period, context?: RequestContext) {
    return asList<ProductOffering>(this.fetchFromPrivateApi('/productOffering' + uriFilter({ begin, end }), context));
  }

  /** Has the platform price the offerings. */
  postProductOfferings(
    offerings: readonly ProductOffering[],
    { begin, end }: Partial<Period> = {},
    context?: RequestContext,
  ) {
    const query = begin === undefined || end === undefined ? '' : uriFilter({ begin, end });
    return asList<ProductOffering>(this.postToPublicApi('/productOffering' + query, offerings, context));
  }

  fetchAgreementSpecification(context?: RequestContext) {
    return asList<AgreementSpecification>(this.fetchFromPublicApi('/agreementSpecification', context));
  }

  fetchResourceSpecifications(context?: RequestContext) {
    return asList<ResourceSpecification>(this.fetchFromPublicApi('/resourceSpecification', context));
  }

  fetchResourceSpecification(name: string, context?: RequestContext) {
    return asRecord<ResourceSpecification>(this.fetchFromPublicApi(path`/resourceSpecification/name/${name}`, context));
  }

  fetchResourceWithSpecification(resourceSpecificationOuid: Ouid, context?: RequestContext) {
    return asList<Resource>(
      this.fetchFromPublicApi(path`/resource/resourceSpecificationOuid/${resourceSpecificationOuid}`, context),
    );
  }

  fetchResourcesWithFilters(
    { resourceSpecificationOuid, like }: { resourceSpecificationOuid: Ouid; like: string },
    context?: RequestContext,
  ) {
    const query = uriFilter({ resourceSerialNumber: { like }, resourceSpecificationOuid });
    return asList<Resource>(this.fetchFromPublicApi('/resource' + query, context));
  }

  fetchResourceWithResourceSpecificationOuidAndType(
    { resourceSpecificationOuid, type }: { resourceSpecificationOuid: Ouid; type: string },
    context?: RequestContext,
  ) {
    const query = uriFilter({ resourceSpecificationOuid, type });
    // Here no answer means that none is free.
    return asList<Resource>(this.fetchFromPublicApi('/resource' + query, context).then(answer => answer ?? []));
  }

  fetchResources(context?: RequestContext) {
    return asList<Resource>(this.fetchFromPrivateApi('/resource', context));
  }

  fetchResourceDeliveries(context?: RequestContext) {
    return asList<ResourceDelivery>(this.fetchFromPrivateApi('/resourceDelivery', context));
  }

  fetchResourceDeliveryEvent(deliveryId: string, context?: RequestContext) {
    return asList<ResourceDeliveryEvent>(
      this.fetchFromPrivateApi(path`/resourceDeliveryEvent/deliveryId/${deliveryId}`, context),
    );
  }
}
