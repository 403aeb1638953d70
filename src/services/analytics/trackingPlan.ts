import type { EventParams } from '@/device/vendors/analytics';

/** The events for the attribution service. */
const AppsFlyerEvents: readonly string[] = [
  'af_complete_registration',
  'af_login',
  'af_content_view',
  'esim_compat_success',
  'other_device_esim_compat_success',
  'af_add_to_cart',
  'number_selection',
  'af_initiated_checkout',
  'af_used_promo_code',
  'ekyc_process_start',
  'ekyc_id_capture_start',
  'ekyc_id_capture_end',
  'ekyc_face_capture_start',
  'ekyc_face_capture_end',
  'ekyc_verification_success',
  'ekyc_verification_fail',
  'ekyc_verification_pending',
  'af_purchase',
  'esim_activation_complete',
  'sim_activation_complete',
  'sim_profile_download',
  'auto_renewal_toggle',
];

const purchaseSuccesses = [
  'powerpass_purchase_success',
  'booster_purchase_success',
  'topup_purchase_success',
  'sim_ordered_success',
  'idd_purchase_success',
  'hotspot_purchase_success',
  'rlh_purchase_success',
  'rewards_purchase_success',
  'addons_booster_purchase_success',
];

export const shouldSendToAppsFlyer = (name: string) => AppsFlyerEvents.includes(name);

/** At present every event keeps its own name. */
export const getAppsFlyerEventName = (name: string) => name;

/** Fills in the attribution service's standard fields of a purchase. */
export function transformEventParams(name: string, params: EventParams = {}): EventParams {
  if (!purchaseSuccesses.includes(name)) return params;
  const contentId = params.product_id || params.content_id || params.af_content_id;
  return {
    af_revenue: params.price || params.amount || params.af_revenue || 0,
    af_currency: params.currency || params.af_currency || 'MYR',
    af_content_type: params.product_type || params.content_type || params.af_content_type || name.split('_')[0],
    ...(contentId ? { af_content_id: contentId } : {}),
    af_quantity: params.quantity || params.af_quantity || 1,
    ...params,
  };
}

export function getTaggingPlanStats() {
  const count = (pattern: RegExp) => AppsFlyerEvents.filter(name => pattern.test(name)).length;
  const totalEvents = AppsFlyerEvents.length;
  const purchaseEvents = count(/purchase|ordered/);
  const screenEvents = count(/^scene_view_/);
  const attributionEvents = count(/registration|activation/);
  const engagementEvents = totalEvents - purchaseEvents - screenEvents - attributionEvents;
  return { totalEvents, purchaseEvents, screenEvents, attributionEvents, engagementEvents };
}
