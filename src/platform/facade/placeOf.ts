/*
 * Turns a request's owner and line into the place that order items refer to. It picks three fields
 * by name, so a whole request can be passed in.
 */
import type { ProductOwner, ProductPlace } from '../library';
import type { Ouid } from '../records';

export type OwnerAndLine = ProductOwner & Readonly<{ subscriptionOuid?: Ouid | null }>;

export const placeOf = ({ customerOuid, billingAccountOuid, subscriptionOuid }: OwnerAndLine): ProductPlace => ({
  customerOuid,
  billingAccountOuid,
  targetProductOuid: subscriptionOuid,
});
