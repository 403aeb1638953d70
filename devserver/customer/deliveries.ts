/*
 * Creates a customer's deliveries and changes their status, with a list of tracking events kept
 * under each `deliveryId`.
 */
import type { Characteristics, Customer, Delivery } from '../records';

export function addDelivery(customer: Customer, at: number, characteristics: Characteristics): Delivery {
  // The number follows from the length of the list, so ids stay unique only while no delivery is
  // removed: the first of customer 20001 is D200011.
  const deliveryId = `D${customer.customerConnected.ouid}${customer.resourceDelivery.length + 1}`;
  const delivery = {
    ouid: `RD${deliveryId}`,
    deliveryId,
    deliveryItemCode: 'SIM_STANDARD',
    status: 'CREATED',
    startDateTime: at,
    characteristics: { ...characteristics, CNNo: `CN${deliveryId}` },
  };
  customer.resourceDelivery.push(delivery);
  customer.resourceDeliveryEvent[deliveryId] = [];
  return delivery;
}

export function moveDelivery(
  customer: Customer,
  delivery: Delivery,
  step: { status: string; at: number; origin: string },
) {
  const { deliveryId } = delivery;
  delivery.status = step.status;
  // The courier has nothing to track before the parcel is picked up.
  if (step.status === 'CONFIRM_PICKING') return;
  const events = (customer.resourceDeliveryEvent[deliveryId] ??= []);
  // `|| ''` leaves the first event without a suffix; the second ends in 1.
  events.push({
    ouid: `RE${deliveryId}${events.length || ''}`,
    deliveryId,
    dateTimeCreate: step.at,
    characteristics: { TRACKING: `${step.origin}/pages/tracking?id=${deliveryId}` },
  });
}
