import type { DeliveryCheckRequest, DeliveryEligibility, OpaqueRecord, Product, UiConfig } from '../records';
import type { RequestContext } from '../transport';
import { path, uriFilter } from './addresses';
import { asList, asRecord } from './ApiRoots';
import { VlmrCoreAPI } from './VlmrCoreAPI';

/** Adds the UI root, and the endpoints that only a telecom operator has. */
export class VelmoraTelcoAPI extends VlmrCoreAPI {
  getUiApiUrl() {
    return this.config().uiUrl;
  }

  getRootUiApiUrl() {
    return `${this.getUiApiUrl()}/v1`;
  }

  fetchFromUiApi(uiPath: string, context?: RequestContext) {
    return this.fetchFromApi(this.getRootUiApiUrl() + uiPath, context);
  }

  getUiConfig(context?: RequestContext) {
    return asRecord<UiConfig>(this.fetchFromUiApi('/config', context));
  }

  getEKYCToken(provider: string, context?: RequestContext) {
    return asRecord<OpaqueRecord>(this.fetchFromPrivateApi(path`/ekyc/${provider}/journeyId`, context));
  }

  fetchBatchHash({ deviceId, userId }: { deviceId: string; userId: string }, context?: RequestContext) {
    return asRecord<{ hash: string }>(
      this.fetchFromUiApi(path`/batch/hash/device/${deviceId}/userid/${userId}`, context),
    );
  }

  fetchProductsWithBillingAccountOuids(billingAccountOuids?: string | null, context?: RequestContext) {
    const query = uriFilter({ billingAccountOuids: billingAccountOuids || undefined });
    return asList<Product>(this.fetchFromPrivateApi('/product' + query, context));
  }

  /** Resolves if the customer can keep this number when she changes to this operator. */
  getOperator(msisdn: string, context?: RequestContext) {
    return this.fetchFromAdaptorApi(path`/mnp/operator/${msisdn}`, context);
  }

  postDeliveryCheck(request: DeliveryCheckRequest, context?: RequestContext) {
    return asRecord<DeliveryEligibility>(this.postToAdaptorApi('/delivery/eligibility', request, context));
  }
}
