import { call, select } from 'typed-redux-saga';

import { customerSelector, hasCustomPaymentMeanSelector, hasModifiedIdNumberSelector } from '@/features/account/state';
import {
  currentSubscriptionSelector,
  currentSubscriptionsHavePVoucherSelector,
  hasActiveOrSuspendedSubscriptions,
} from '@/features/dashboard/state';
import {
  eligibleMandatoryBonusesSelector,
  godfatherExternalIdForActivateSimSelector,
  isActivationNotFirstSubscriptionSelector,
  orderVoucherSelector,
  shouldBenefitFromActivationBonusSelector,
} from '@/features/loyalty/state';
import {
  choosenPhoneNumberOuidSelector,
  loginSelector,
  orderUuidSelector,
  portabilityCharacteristicsSelector,
} from '@/features/ordering/state';
import { paymentMeanSelector } from '@/features/payments/state';
import {
  isNewOfferValidSelector,
  newOfferOptionsSelector,
  newOfferValiditySelector,
  paidAheadOfferings,
} from '@/features/plans/state';
import { velmora, VlmrLibrary, type ActivationRequest, type FormattedCatalog } from '@/platform';
import type { RootState } from '@/services/store';

import { isEsimSelector, SIMSerialNumberSelector } from '../simCardScan/selectors';

/** To the platform, an order without a serial is no activation: it orders a SIM. */
export const isActivationCompleteSelector = (state: RootState) =>
  SIMSerialNumberSelector(state) !== '' &&
  (choosenPhoneNumberOuidSelector(state) !== undefined || portabilityCharacteristicsSelector(state) !== null) &&
  isNewOfferValidSelector(state);

function customerOf(state: RootState, hasEditedNRIC: boolean) {
  const customer = customerSelector(state) ?? {};
  return { ...customer, login: customer.ouid ? customer.login : loginSelector(state), hasEditedNRIC };
}

function newPaymentMeanOf(state: RootState, catalog: FormattedCatalog) {
  const card = hasCustomPaymentMeanSelector(state) ? null : paymentMeanSelector(state);
  return card && VlmrLibrary.createBraintreePaymentMean({ ...card, offerings: catalog.PAYMENT_MEAN });
}

function voucherOf(state: RootState, code?: string) {
  // A line takes one voucher.
  if (currentSubscriptionsHavePVoucherSelector(state)) return undefined;
  return code === undefined ? orderVoucherSelector(state) : { externalId: code };
}

const earnsActivationBonus = (state: RootState) =>
  shouldBenefitFromActivationBonusSelector(state) &&
  !isActivationNotFirstSubscriptionSelector(state) &&
  !hasActiveOrSuspendedSubscriptions(state);

interface CallOptions {
  /** For a caller that has refreshed the customer, which forgets the edit. */
  hasEditedNRIC?: boolean;
}

/** Sends the activation as the store has it. With a code, the order is held: it checks the code and buys nothing. */
export function* activateSimCall(code?: string, { hasEditedNRIC }: CallOptions = {}) {
  const catalog = yield* call([velmora, 'getCatalog']);
  const state = yield* select((whole: RootState) => whole);
  const held = code !== undefined;
  const request: ActivationRequest = {
    customer: customerOf(state, hasEditedNRIC ?? hasModifiedIdNumberSelector(state)),
    simSerialNumber: SIMSerialNumberSelector(state),
    isEsim: isEsimSelector(state),
    subscription: currentSubscriptionSelector(state),
    options: newOfferOptionsSelector(state),
    msisdnResourceOuid: choosenPhoneNumberOuidSelector(state),
    portIn: portabilityCharacteristicsSelector(state),
    paymentMean: newPaymentMeanOf(state, catalog),
    orderUuid: orderUuidSelector(state),
    bonuses: {
      godfatherExternalId: godfatherExternalIdForActivateSimSelector(state),
      activationBonus: !held && earnsActivationBonus(state),
    },
    extraOfferings: [
      ...paidAheadOfferings(newOfferValiditySelector(state), newOfferOptionsSelector(state), catalog),
      ...eligibleMandatoryBonusesSelector(state),
    ],
    voucher: voucherOf(state, code),
    held,
  };
  return yield* call([velmora, 'activateSim'], request);
}
