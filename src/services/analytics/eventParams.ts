import type { EventParams } from '@/device/vendors/analytics';

/**
 * The only parameters that an event may pass to a vendor. All others stay in the app, so that no event can contain a
 * name, a phone number, an e-mail address, an ID number, a SIM's serial number or a street address.
 */
const harmlessParams: readonly string[] = [
  // What happened.
  'af_registration_method',
  'af_success',
  'code',
  'error',
  'failure_reason',
  'label',
  'message',
  'reason',
  'status',
  'value',

  // What the customer looked at or bought.
  'af_content_id',
  'af_content_type',
  'af_coupon_code',
  'af_currency',
  'af_order_id',
  'af_price',
  'af_quantity',
  'af_revenue',
  'amount',
  'content_id',
  'content_type',
  'currency',
  'price',
  'product_id',
  'product_type',
  'quantity',

  // Which record of the platform the event is about. Outside the platform these ids mean nothing.
  'customer_id',
  'customerOuid',
  'externalId',
  'is_first_subscription',
  'isFirstSubscription',

  // The rough location.
  'city',
  'postCode',
  'stateOrProvince',
];

export const harmlessPartOf = (params: EventParams): EventParams =>
  Object.fromEntries(Object.entries(params).filter(([name]) => harmlessParams.includes(name)));
