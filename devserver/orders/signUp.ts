// The two orders of the category "SIGNUP": one without a SIM serial orders a SIM, one with a serial activates it.
import { addDelivery } from '../customer/deliveries';
import { numberOf, openLine, productsOf, setNumber } from '../customer/lines';
import { newestDocument } from '../customer/person';
import { partnersFor } from '../data/delivery';
import { outcomes } from '../data/outcomes';
import type { Delivery, Line } from '../records';
import { BILLING_CYCLE } from '../time';
import { checkBonuses, grantBonuses, keepBonusRequests } from './bonuses';
import { setStatus } from './lineStatus';
import { fillIn, itemNamed, readOrder, Refusal, requireField, requireItem, type Item } from './order';
import { newMeanOf } from './paymentMeans';
import { billFor } from './prices';
import { declaredFieldsOf, putOnLine, replacePlan } from './products';
import type { Case, Plan, Rules } from './rules';
import { checkSim, isOnALine, simTypeOf } from './sims';
import { useVoucher } from './vouchers';

/** Returns the free number that the order has chosen, or undefined if the ordered line has that number already. */
function chosenNumber({ world, customer, order, line }: Case) {
  const item = itemNamed(order, 'RZMSISDN');
  if (!item?.resourceOuid) return undefined;
  // An activation may repeat the number that its line already holds. The search below covers only
  // the free numbers, so this exit has to come first.
  if (line && productsOf(customer, line).some(({ resourceOuid }) => resourceOuid === item.resourceOuid))
    return undefined;
  const free = world.numbers.free.find(({ ouid }) => ouid === item.resourceOuid);
  // A number listed in the outcomes is refused even while it is free.
  if (!free || outcomes.phoneNumber.has(free.resourceSerialNumber)) throw new Refusal('MSISDN_NOT_AVAILABLE');
  // Nothing is reserved yet. The number is taken in `complete`, so another order may still get it
  // first; the rules then refuse this order when they run again at its end.
  fillIn(item, { RESOURCE_SERIAL_NUMBER: free.resourceSerialNumber });
  return free;
}

/**
 * Returns undefined if the order has no ZPORTAIN item. The number must be 9 to 12 digits and
 * nothing else, so a leading plus sign is refused, and no customer may hold it already.
 */
function portedNumber({ world, order }: Case) {
  const item = itemNamed(order, 'ZPORTAIN');
  const number = item && requireField(item, 'MSISDN');
  if (number && (!/^\d{9,12}$/.test(number) || isOnALine(world, number))) throw new Refusal('MSISDN_NOT_AVAILABLE');
  return number;
}

const awaitedNumber = ({ customer }: Case, line: Line) =>
  productsOf(customer, line).find(({ name }) => name === 'ZPORTAIN')?.characteristics.MSISDN;

/**
 * The status CREATED matters: it makes `putOnLine` store products without allowances, end dates or
 * stamps until the line is activated.
 */
const newLine = ({ world, customer }: Case) =>
  openLine(customer, { ouid: world.nextId(), status: 'CREATED', start: Date.now() });

/**
 * The postcode decides which partners there are. One of them must offer the wanted delivery type,
 * and a null `AvailabilityEndDT` counts as closed.
 */
function checkDelivery(item: Item) {
  const partners = partnersFor(requireField(item, 'DELIVERY_POSTCODE'));
  const partner = partners.find(({ DeliveryType }) => DeliveryType === item.characteristics.DELIVERY_TYPE);
  if (!partner || partner.AvailabilityEndDT === null) throw new Refusal('DELIVERY_PARTNER_CLOSED');
}

/** A SIM order costs only the delivery fee: the customer pays for the plan when she activates the line. */
function orderSim(given: Case): Plan {
  const { world, customer, order } = given;
  requireItem(order, 'SPELVAR');
  const shipment = itemNamed(order, 'AZSIMDELIVERY');
  if (shipment) checkDelivery(shipment);
  // These run while the plan is made and not in `complete`, so that a refusal comes before the
  // customer's records change.
  const [chosen, ported, mean] = [chosenNumber(given), portedNumber(given), newMeanOf(given)];
  const bill = billFor(given, 'paymentDeliveryResultMsg', shipment ? [shipment] : []);
  // Links the two functions below: `accept` stores the delivery here so that `fail` can cancel the
  // same one. Without a shipment it stays undefined and `fail` does nothing.
  let delivery: Delivery | undefined;

  return {
    bill,
    course: mean?.isDeclined ? 'failing' : undefined,
    // The app looks for the delivery soon after the answer, without waiting for the order's end.
    accept: () => (delivery = shipment && addDelivery(customer, Date.now(), declaredFieldsOf(shipment))),
    fail: () => delivery && (delivery.status = 'CANCELLED'),
    complete() {
      mean?.register();
      const line = newLine(given);
      if (chosen) setNumber(customer, line, world.numbers.take(chosen));
      // Unlike a chosen number, a ported one isn't set on the line yet. It waits as a product
      // until `activate` finds it through `awaitedNumber`.
      if (ported) putOnLine(customer, line, 'ZPORTAIN', { serial: ported, characteristics: { MSISDN: ported } });
      replacePlan(customer, line, order);
      keepBonusRequests(customer, line, order);
      useVoucher(given, line);
      const deliveryType = shipment?.characteristics.DELIVERY_TYPE;
      const isPremium = deliveryType === 'P' || deliveryType === 'PL';
      return { line, activity: isPremium ? 'DELIVERY_PREMIUM_OK' : 'DELIVERY_OK', parameters: { deliveryType } };
    },
  };
}

/**
 * Only the document that `newestDocument` returns counts, so an older valid one doesn't help when
 * that one isn't VALID.
 */
function checkIdentity({ customer }: Case) {
  const document = newestDocument(customer);
  if (!document) throw new Refusal('NO_INDIVIDUAL_IDENTIFICATION');
  if (document.characteristics.status !== 'VALID') throw new Refusal('VALIDATED_IDENTIFICATION_NOT_FOUND');
}

/** Completes the SIM order that was waiting for a ported number, now that its line is active. */
function endPortIn({ customer, uuid }: Case, line: Line) {
  for (const earlier of customer.productOrder) {
    // The uuid test keeps the order that is being carried out from completing itself here.
    const isOpen = earlier.category === 'SIGNUP' && earlier.state === 'IN_PROGRESS' && earlier.uuid !== uuid;
    if (isOpen && readOrder(earlier, 'order').items.some(({ lineOuid }) => lineOuid === line.ouid))
      earlier.state = 'COMPLETED';
  }
}

/**
 * Activates the line that the order names or, if it names none, a new line that `complete` opens.
 * The checks and the choice of the number come first; `complete` then works with the values they
 * found.
 */
function activate(given: Case, sim: Item): Plan {
  const { world, customer, order, line: ordered } = given;
  // Without a line there was no SIM order to bring SPELVAR, so this order must bring it. A line
  // that exists can be activated only once, from CREATED.
  if (!ordered) requireItem(order, 'SPELVAR');
  else if (ordered.status !== 'CREATED') throw new Refusal('ALREADY_ACTIVE_PRODUCT');
  requireItem(order, 'PPELVAR');
  checkIdentity(given);
  const [putSim, chosen, mean] = [checkSim(world, sim), chosenNumber(given), newMeanOf(given)];
  // The number that the line waits for counts only if the order itself brings no new one.
  const ported = portedNumber(given) ?? (ordered && !chosen ? awaitedNumber(given, ordered) : undefined);
  // A ported number goes before a chosen one, and the line's own number comes last. An order
  // without number items can thus still activate a line that got its number from the SIM order.
  const number = ported ?? chosen?.resourceSerialNumber ?? (ordered && numberOf(customer, ordered));
  if (!number) throw new Refusal('MSISDN_NOT_AVAILABLE');

  return {
    bill: billFor(given, 'paymentSignupResultMsg'),
    course: mean?.isDeclined ? 'failing' : undefined,
    details: { characteristics: { primaryResourceValue: number } },
    complete() {
      mean?.register();
      const line = ordered ?? newLine(given);
      // Must come before `replacePlan`: on a line that is still CREATED, `putOnLine` would add the
      // products but grant nothing.
      setStatus(customer, line, 'ACTIVE');
      line.startDateTime = Date.now();
      // Set before products are added, because `putOnLine` may use it as a product's end date.
      line.nextRenewalDate = line.startDateTime + BILLING_CYCLE;
      // A ported number doesn't come from the free numbers, so only a chosen one is taken from
      // them. If the line keeps its own number, this is undefined.
      const newNumber = ported ?? (chosen && world.numbers.take(chosen));
      if (newNumber) setNumber(customer, line, newNumber);
      // Compares with `number` and not `newNumber`, so that a number the line already had becomes
      // active too.
      for (const resource of customer.resource)
        if (resource.resourceSerialNumber === number) resource.status = 'ACTIVE';
      putSim(customer, line);
      replacePlan(customer, line, order);
      keepBonusRequests(customer, line, order);
      grantBonuses(world, customer, line);
      useVoucher(given, line);
      endPortIn(given, line);
      return { line, activity: ported ? 'PORTA_ACTIVATION_OK' : 'ACTIVATION_OK', parameters: simTypeOf(sim) };
    },
  };
}

/**
 * The serial alone decides: a SIM item without one still makes this a SIM order.
 */
export const signUp: Rules = given => {
  checkBonuses(given.world, given.customer, given.order);
  const sim = itemNamed(given.order, 'RZSIM', 'RZESIM');
  return sim?.serial ? activate(given, sim) : orderSim(given);
};
