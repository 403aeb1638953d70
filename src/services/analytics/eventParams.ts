import type { EventParams } from '@/device/vendors/analytics';

/**
 * What an event may tell a vendor. Any other parameter stays in the app, so that none can carry a name, a phone number,
 * an e-mail address, an ID number, a SIM's serial, a street or a door.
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

  // What was looked at or bought.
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

  // Which record of the platform it concerns. Outside the platform these ids say nothing.
  'customer_id',
  'customerOuid',
  'externalId',
  'is_first_subscription',
  'isFirstSubscription',

  // Roughly where.
  'city',
  'postCode',
  'stateOrProvince',
];

export const harmlessPartOf = (params: EventParams): EventParams =>
  Object.fromEntries(Object.entries(params).filter(([name]) => harmlessParams.includes(name)));
