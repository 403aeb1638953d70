/*
 * Shows the plan that is booked for the next renewal, and lets the customer cancel it after a
 * confirmation. The renewal date, the price key and the options for paying ahead come from the
 * store, and `nextPlanPrice` turns them into a price and a number of days. While no price can be
 * worked out, the component passes that on to `useAllOptions` and hides the currency. Cancelling
 * goes through the store too, so the details hold no copy of the plan.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { priceKeySelector } from '@/features/account/state';
import { useAllOptions } from '@/features/dashboard/components';
import { currentSubscriptionNextRenewalDateSelector, upfrontOptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import {
  ConfirmationDialog,
  CS,
  FullButton,
  Heading,
  quietTextColor,
  SubscriptionSummary,
  Text,
  useThemeColors,
} from '@/kit';
import type { NextPlan } from '@/platform';
import { getRenewalDate } from '@/services/format/days';
import { formatPrice } from '@/services/format/prices';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { cancelPlanRequest } from '../../state';
import { nextPlanPrice, upfrontBonusOf } from './nextPlanPrice';

/**
 * Pressing the button only opens the dialog. The request is sent from the dialog's confirmation,
 * and `isAsking` lives here so that opening it doesn't redraw the details.
 */
function CancelButton() {
  const dispatch = useAppDispatch();
  const [isAsking, setAsking] = useState(false);

  function cancelPlan() {
    setAsking(false);
    // The dialog is closed by now, so the wait shows on the button, whose `isLoading` follows the
    // key `cancelPlan`.
    dispatch(cancelPlanRequest());
  }

  return (
    <>
      <FullButton
        small
        uppercase
        secondaryButtonColors
        text={t('cancel')}
        isLoading={useIsLoading('cancelPlan')}
        onPress={() => setAsking(true)}
      />
      <ConfirmationDialog
        opened={isAsking}
        icon="wrong"
        title={t('confirmContent')}
        confirmContent={t('Dashboard.PlanRenewer.planWillRemoved')}
        confirmText={t('Dashboard.PlanRenewer.confirmButton')}
        confirm={cancelPlan}
        cancel={() => setAsking(false)}
      />
    </>
  );
}

/** The plan that is booked for the next renewal, with a button to cancel it. */
export function NextPlanDetails({ nextPlan }: { nextPlan: NextPlan }) {
  const { dark } = useThemeColors();
  const renewalDate = getRenewalDate(useAppSelector(currentSubscriptionNextRenewalDateSelector), 'DD MMMM YYYY');
  const validityOptions = useAppSelector(upfrontOptionsSelector);
  // The result is empty while a plan with an upfront bonus waits for `validityOptions`. A plan
  // without that bonus gets its price even when they are null, and its `days` stay undefined.
  const { price, days } = nextPlanPrice(nextPlan, useAppSelector(priceKeySelector), validityOptions);

  // Compare with undefined, because a price of 0 is a known price. The hook below takes this as a
  // flag, since React doesn't allow calling it conditionally.
  const needsCatalog = price === undefined;
  useAllOptions(needsCatalog);

  return (
    <View testID="nextPlan" style={styles.details}>
      <View style={styles.head}>
        <View style={CS.flex}>
          <Heading gray size={16}>
            {t('Dashboard.PlanRenewer.upcomingPlan')}
          </Heading>
          {!!renewalDate && (
            <Text size={12} mt={2} color={quietTextColor(dark)}>
              {t('Dashboard.PlanRenewer.appliesOn', { value: renewalDate })}
            </Text>
          )}
        </View>
        <CancelButton />
      </View>
      <SubscriptionSummary
        selected
        hideLoading
        hideCurrency={needsCatalog}
        price={formatPrice(price)}
        options={nextPlan.options}
        planCharacteristics={nextPlan.planCharacteristics ?? {}}
        isUpfront={upfrontBonusOf(nextPlan) !== undefined}
        upfrontValidity={days}
      />
      <Text size={12} textAlign="center" color={quietTextColor(dark)}>
        {t('Dashboard.PlanRenewer.disabledText')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  details: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
