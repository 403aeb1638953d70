import type {
  DocumentFile,
  NetworkBucket,
  OpaqueRecord,
  Ouid,
  PlatformNotification,
  Usage,
  UsageAggregate,
} from '../records';
import type { RequestContext } from '../transport';
import { pairsFilter, path, uriFilter, type Period } from './addresses';
import { asList, asRecord } from './ApiRoots';
import { BillingEndpoints } from './BillingEndpoints';

/** The platform's core API, completed by usage, notifications, documents and places. */
export class VlmrCoreAPI extends BillingEndpoints {
  fetchNetworkBuckets(msisdn: string, context?: RequestContext) {
    return asList<NetworkBucket>(this.fetchFromPrivateApi(path`/networkBucket/${msisdn}`, context));
  }

  fetchNetworkEntity(subscriptionOuid: Ouid, context?: RequestContext) {
    return asRecord<OpaqueRecord>(
      this.fetchFromPrivateApi(path`/networkEntity/subscriptionOuid/${subscriptionOuid}`, context),
    );
  }

  fetchUsages(subscriptionOuid: Ouid, { begin, end }: Period, context?: RequestContext) {
    const query = uriFilter({ begin, end });
    return asList<Usage>(this.fetchFromPrivateApi(path`/usage/subscriptionOuid/${subscriptionOuid}` + query, context));
  }

  fetchUsageAggregate(
    subscriptionOuid: Ouid,
    { period, begin, end }: Period & { period: string },
    context?: RequestContext,
  ) {
    const query = pairsFilter({ period, begin, end });
    return asList<UsageAggregate>(
      this.fetchFromPrivateApi(path`/usageAggregate/subscriptionOuid/${subscriptionOuid}` + query, context),
    );
  }

  fetchUsageRatingRequests(subscriptionOuid: Ouid, context?: RequestContext) {
    return asList<OpaqueRecord>(
      this.fetchFromPrivateApi(path`/usageRatingRequest/subscriptionOuid/${subscriptionOuid}`, context),
    );
  }

  fetchNotificationsByMedia(media: string, context?: RequestContext) {
    return asList<PlatformNotification>(this.fetchFromPrivateApi(path`/notification/media/${media}`, context));
  }

  patchNotification({ notificationId, status }: { notificationId: Ouid; status: string }, context?: RequestContext) {
    return this.patchToPrivateApi(path`/notification/${notificationId}/statusWeb/${status}`, {}, context);
  }

  getDocumentList(
    { beginDate, endDate }: { beginDate?: number | null; endDate?: number | null } = {},
    context?: RequestContext,
  ) {
    return asList<DocumentFile>(this.fetchFromPrivateApi('/file' + pairsFilter({ beginDate, endDate }), context));
  }

  getDocumentContent(fileId: Ouid, context?: RequestContext) {
    return this.fetchFromPrivateApi(path`/file/${fileId}/content`, context);
  }

  fetchGeographicSitesByReferredTypeAndReferredTypeOuid(
    { referredType, referredTypeOuid }: { referredType: string; referredTypeOuid: Ouid },
    context?: RequestContext,
  ) {
    return asList<OpaqueRecord>(
      this.fetchFromPrivateApi(
        path`/geo/site/referredType/${referredType}/referredTypeOuid/${referredTypeOuid}`,
        context,
      ),
    );
  }
}
