/*
 * Turns the choices in the store into one SIM order and sends it to the platform. The saga takes a
 * snapshot of the state, loads the catalogue, and hands both to plain functions that build the
 * delivery, the offerings and the other fields. A missing pickup point, delivery method, plan or
 * customer throws before the order is sent, and the error reaches the saga's caller.
 */
import { call, put, select } from 'typed-redux-saga';

import {
  customerOuidSelector,
  customerTaxExemptionsSelector,
  orderUuidSelector,
  setOrderUuid,
} from '@/features/account/state';
import {
  eligibleMandatoryBonusesSelector,
  godfatherExternalIdForOrderSimSelector,
  orderVoucherSelector,
  promotionOfferSelector,
  shouldBenefitFromActivationBonusSelector,
} from '@/features/loyalty/state';
import { newPaymentMeanOf } from '@/features/payments/state';
import { newOfferOptionsSelector, newOfferValiditySelector } from '@/features/plans/state';
import { velmora, VlmrLibrary, type FormattedCatalog, type OrderableOffering } from '@/platform';
import type { RootState } from '@/services/store';

import { deliveryAddressSelector } from '../deliveryAddress/selectors';
import { deliveryContactSelector } from '../deliveryContact';
import { deliveryMethodSelector, dropshipLocationSelector } from '../deliveryMethod/selectors';
import { loginSelector } from '../login/selectors';
import { choosenPhoneNumberOuidSelector, portabilityCharacteristicsSelector } from '../phoneNumber/selectors';

function pickupAddressOf(state: RootState) {
  const point = dropshipLocationSelector(state);
  if (!point) throw new Error('No pickup point is chosen');
  return VlmrLibrary.buildDropshipDeliveryCharacteristics(point);
}

/**
 * The pickup point is read only for the type 'DROPSHIP', so other methods work without one and use
 * the customer's delivery address.
 */
function deliveryOf(state: RootState) {
  const method = deliveryMethodSelector(state);
  if (!method) throw new Error('No delivery method is chosen');
  return VlmrLibrary.buildDeliveryCharacteristics({
    address: method.type === 'DROPSHIP' ? pickupAddressOf(state) : deliveryAddressSelector(state),
    contact: deliveryContactSelector(state),
    deliveryPartner: method.characteristics,
  });
}

/** Adds the days that the customer will pay in advance at the activation to a copy of the plan from the catalogue. */
function planOf(state: RootState, catalog: FormattedCatalog): OrderableOffering {
  // Only the first plan of the catalogue is ever ordered; the customer's options and validity make
  // the difference.
  const plan = catalog.PLAN?.[0];
  if (!plan) throw new Error('The catalogue has no plan');
  const validity = newOfferValiditySelector(state);
  // Without a validity, the plan goes into the order just as the catalogue lists it.
  if (!validity) return plan;
  const days = VlmrLibrary.upfrontDiscountCharacValue(validity, 'DURATION');
  const withDays = VlmrLibrary.setCharacteristicInValueListByName(plan.productSpecification, 'UPFRONT_DURATION', days);
  return { ...plan, productSpecification: withDays };
}

function offeringsOf(state: RootState, catalog: FormattedCatalog): OrderableOffering[] {
  // The store holds only names and types, so each option is looked up in the catalogue's list for
  // its type. A type that the catalogue lacks gives an empty list.
  const options = newOfferOptionsSelector(state).map(({ name, type }) =>
    VlmrLibrary.requireOffering(name, catalog.allOptions[type ?? ''] ?? []),
  );
  const promotion = promotionOfferSelector(state)?.productOffering;
  // Without options, the bonuses in the store belong to an earlier plan.
  const bonuses = options.length > 0 ? eligibleMandatoryBonusesSelector(state) : [];
  // The plan is part of every order, even without options. A free SIM without a promotion
  // therefore sends the plan alone.
  return [...options, ...(promotion ? [promotion] : []), planOf(state, catalog), ...bonuses];
}

/**
 * Must run before the customer's choices are cleared. `orderUuid` carries the uuid stored after an
 * earlier attempt, if there is one.
 */
const choicesOf = (state: RootState, catalog: FormattedCatalog) => ({
  formattedCatalog: catalog,
  offerings: offeringsOf(state, catalog),
  deliveryCharacteristics: deliveryOf(state),
  paymentMean: newPaymentMeanOf(state, catalog),
  orderUuid: orderUuidSelector(state),
  msisdnResourceOuid: choosenPhoneNumberOuidSelector(state),
  portIn: portabilityCharacteristicsSelector(state),
  bonuses: {
    godfatherExternalId: godfatherExternalIdForOrderSimSelector(state),
    activationBonus: shouldBenefitFromActivationBonusSelector(state),
  },
  taxExemptions: customerTaxExemptionsSelector(state),
  voucher: orderVoucherSelector(state),
});

/**
 * Being async, it turns the errors thrown while the order is built into a rejection, just like a
 * failed request.
 */
async function sendOrder(state: RootState, catalog: FormattedCatalog) {
  const customerOuid = customerOuidSelector(state);
  if (!customerOuid) throw new Error('A SIM is ordered by a customer who is signed in');
  // Falls back to the email of the account when none was typed during the sign-up.
  const notificationContact = loginSelector(state).email;
  return velmora.orderNewSim({
    ...choicesOf(state, catalog),
    customerOuid,
    billingAccountOuid: 0,
    notificationContact,
  });
}

/** Sends the SIM order with the choices in the store, and stores the uuid from the answer. */
export function* orderSimAPICall() {
  // Read once, before the catalogue loads, so changes made during the loading don't get into this
  // order.
  const state = yield* select((whole: RootState) => whole);
  const answer = yield* call(sendOrder, state, yield* call([velmora, 'getCatalog']));
  // Runs before the caller looks at the status, so the uuid of a refused order is stored too and
  // goes along with the next attempt. If sending throws, this step is skipped.
  yield* put(setOrderUuid(answer?.uuid));
  return answer;
}
