import type {
  DeliveryCheckRequest,
  DeliveryEligibility,
  DropshipLocationRequest,
  DropshipLocations,
  OpaqueRecord,
} from '../records';
import type { RequestContext } from '../transport';
import { path } from './addresses';
import { asRecord } from './ApiRoots';
import { VelmoraTelcoAPI } from './VelmoraTelcoAPI';

/** This operator's endpoints. Porting and delivery are on the UI root here, not on the adaptor root. */
export class VelmoraAPI extends VelmoraTelcoAPI {
  postToUiApi(uiPath: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('POST', this.getRootUiApiUrl() + uiPath, body, context);
  }

  override getOperator(msisdn: string, context?: RequestContext) {
    return this.fetchFromUiApi(path`/portability/operator/${msisdn}`, context);
  }

  override postDeliveryCheck(request: DeliveryCheckRequest, context?: RequestContext) {
    return asRecord<DeliveryEligibility>(this.postToUiApi('/delivery/eligibility', request, context));
  }

  postDropshipLocationRequest(request: DropshipLocationRequest, context?: RequestContext) {
    return asRecord<DropshipLocations>(this.postToUiApi('/delivery/dropshipLocation', request, context));
  }

  getJaringanPrihatinEligiblity(context?: RequestContext) {
    return asRecord<OpaqueRecord>(this.fetchFromUiApi('/eprihatin/eligibility', context));
  }
}
