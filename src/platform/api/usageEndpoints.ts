// Usage, notifications, documents and places.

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
import { asList, asRecord, type ApiRoots } from './ApiRoots';

export function fetchNetworkBuckets(roots: ApiRoots, msisdn: string, context?: RequestContext) {
  return asList<NetworkBucket>(roots.fetchFromPrivateApi(path`/networkBucket/${msisdn}`, context));
}

export function fetchNetworkEntity(roots: ApiRoots, subscriptionOuid: Ouid, context?: RequestContext) {
  return asRecord<OpaqueRecord>(
    roots.fetchFromPrivateApi(path`/networkEntity/subscriptionOuid/${subscriptionOuid}`, context),
  );
}

export function fetchUsages(roots: ApiRoots, subscriptionOuid: Ouid, { begin, end }: Period, context?: RequestContext) {
  const query = uriFilter({ begin, end });
  return asList<Usage>(roots.fetchFromPrivateApi(path`/usage/subscriptionOuid/${subscriptionOuid}` + query, context));
}

export function fetchUsageAggregate(
  roots: ApiRoots,
  subscriptionOuid: Ouid,
  { period, begin, end }: Period & { period: string },
  context?: RequestContext,
) {
  const query = pairsFilter({ period, begin, end });
  return asList<UsageAggregate>(
    roots.fetchFromPrivateApi(path`/usageAggregate/subscriptionOuid/${subscriptionOuid}` + query, context),
  );
}

export function fetchUsageRatingRequests(roots: ApiRoots, subscriptionOuid: Ouid, context?: RequestContext) {
  return asList<OpaqueRecord>(
    roots.fetchFromPrivateApi(path`/usageRatingRequest/subscriptionOuid/${subscriptionOuid}`, context),
  );
}

export function fetchNotificationsByMedia(roots: ApiRoots, media: string, context?: RequestContext) {
  return asList<PlatformNotification>(roots.fetchFromPrivateApi(path`/notification/media/${media}`, context));
}

export function patchNotification(
  roots: ApiRoots,
  { notificationId, status }: { notificationId: Ouid; status: string },
  context?: RequestContext,
) {
  return roots.patchToPrivateApi(path`/notification/${notificationId}/statusWeb/${status}`, {}, context);
}

export function getDocumentList(
  roots: ApiRoots,
  { beginDate, endDate }: { beginDate?: number | null; endDate?: number | null } = {},
  context?: RequestContext,
) {
  return asList<DocumentFile>(roots.fetchFromPrivateApi('/file' + pairsFilter({ beginDate, endDate }), context));
}

export function getDocumentContent(roots: ApiRoots, fileId: Ouid, context?: RequestContext) {
  return roots.fetchFromPrivateApi(path`/file/${fileId}/content`, context);
}

export function fetchGeographicSitesByReferredTypeAndReferredTypeOuid(
  roots: ApiRoots,
  { referredType, referredTypeOuid }: { referredType: string; referredTypeOuid: Ouid },
  context?: RequestContext,
) {
  return asList<OpaqueRecord>(
    roots.fetchFromPrivateApi(
      path`/geo/site/referredType/${referredType}/referredTypeOuid/${referredTypeOuid}`,
      context,
    ),
  );
}
