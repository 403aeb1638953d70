import { call, select } from 'typed-redux-saga';

import { customerSelector, hasModifiedIdNumberSelector, orderUuidSelector } from '@/features/account/state';
import { hasActiveOrSuspendedSubscriptions, subscriptionByOuidSelector } from '@/features/dashboard/state';
import { isEsimSelector, lineToActivateSelector, SIMSerialNumberSelector } from '@/features/lines/state';
import {
  eligibleMandatoryBonusesSelector,
  isActivationNotFirstSubscriptionSelector,
  orderVoucherSelector,
  shouldBenefitFromActivationBonusSelector,
} from '@/features/loyalty/state';
import {
  choosenPhoneNumberOuidSelector,
  loginSelector,
  portabilityCharacteristicsSelector,
} from '@/features/ordering/state';
import { newPaymentMeanOf } from '@/features/payments/state';
import {
  godfatherExternalIdForActivateSimSelector,
  isNewOfferValidSelector,
  newOfferOptionsSelector,
  newOfferValiditySelector,
  paidAheadOfferings,
} from '@/features/plans/state';
import { velmora, type ActivationRequest } from '@/platform';
import type { RootState } from '@/services/store';

/** The ordered line that the SIM is for. Undefined for a new line, or if the ordered line no longer exists. */
function orderedLineSelector(state: RootState) {
  const line = lineToActivateSelector(state);
  return typeof line === 'object' ? subscriptionByOuidSelector(state, line.ouid) : undefined;
}

/** Whether the store has all that an activation needs. Without a serial, the platform would take it for a SIM order. */
export const isActivationCompleteSelector = (state: RootState) =>
  (lineToActivateSelector(state) === 'newLine' || orderedLineSelector(state) !== undefined) &&
  SIMSerialNumberSelector(state) !== '' &&
  (choosenPhoneNumberOuidSelector(state) !== undefined || portabilityCharacteristicsSelector(state) !== null) &&
  isNewOfferValidSelector(state);

function customerOf(state: RootState, hasEditedNRIC: boolean) {
  const customer = customerSelector(state) ?? {};
  return { ...customer, login: customer.ouid ? customer.login : loginSelector(state), hasEditedNRIC };
}

function voucherOf(state: RootState, code?: string) {
  // A line can have only one voucher.
  if (orderedLineSelector(state)?.products.some(({ name }) => name === 'PVOUCHER')) return undefined;
  return code === undefined ? orderVoucherSelector(state) : { externalId: code };
}

const earnsActivationBonus = (state: RootState) =>
  shouldBenefitFromActivationBonusSelector(state) &&
  !isActivationNotFirstSubscriptionSelector(state) &&
  !hasActiveOrSuspendedSubscriptions(state);

interface CallOptions {
  /**
   * Whether the customer has edited her ID number. Pass it after reading her data again, which resets it in the store.
   */
  hasEditedNRIC?: boolean;
}

/** Sends the activation with the choices in the store. With a voucher `code`, the platform only checks the code. */
export function* activateSimCall(code?: string, { hasEditedNRIC }: CallOptions = {}) {
  const catalog = yield* call([velmora, 'getCatalog']);
  const state = yield* select((whole: RootState) => whole);
  const held = code !== undefined;
  const request: ActivationRequest = {
    customer: customerOf(state, hasEditedNRIC ?? hasModifiedIdNumberSelector(state)),
    simSerialNumber: SIMSerialNumberSelector(state),
    isEsim: isEsimSelector(state),
    subscription: orderedLineSelector(state) ?? null,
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
