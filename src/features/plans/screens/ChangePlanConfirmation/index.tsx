import { useEffect, useEffectEvent, useState } from 'react';
import { shallowEqual } from 'react-redux';

import { AppConfig } from '@/config';
import {
  currentSubscriptionNextRenewalDateSelector,
  currentSubscriptionRenewalStatusSelector,
  currentSubscriptionSelector,
  fetchNextPlan,
  isPaidBeyondThisCycleSelector,
} from '@/features/dashboard/state';
import { promotionCyclesSelector } from '@/features/loyalty/state';
import { PayerNote, usePayerNote } from '@/features/payments/components';
import { t } from '@/i18n';
import { ConfirmationDialog, EmphasizedSubText, ListState, OfferButton } from '@/kit';
import { getRenewalDate } from '@/services/format/days';
import { priceText } from '@/services/format/prices';
import { unbroken } from '@/services/format/texts';
import type { ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  hasNextPlanFailedSelector,
  isNextPlanKnownSelector,
  newOfferBillSelector,
  nextPlanSelector,
  type Bill,
} from '../../state';
import { useBookedPlan } from '../useBookedPlan';
import { ConfirmationPage } from './ConfirmationPage';
import { ChangesAtOnce, MomentSection } from './MomentSection';
import { amountToPaySelector } from './quote';
import { useConfirmation, type Moment } from './useConfirmation';

type Terms = Pick<Bill, 'days' | 'price' | 'once' | 'total'>;

const periodOf = (days: number) => (days > 0 ? t('periodicity.DAY', { count: days }) : t('periodicity.MONTH.one'));

/** Writes the price and its period. A reduced price says for how many months it holds. */
function termsOf({ days, price, once, total }: Terms, reducedMonths?: number): string {
  if (days > 0) return `**${unbroken(priceText(total))}${periodOf(days)}**`;
  if (once > 0) {
    // A voucher reduces the price of the plan first, and then that of the add-ons.
    const ofPlan = Math.max(0, total - once);
    const monthly = termsOf({ days, price, once: 0, total: ofPlan }, reducedMonths);
    return t('onceAndMonthly', { price: unbroken(priceText(total - ofPlan)), monthly });
  }
  const monthly = unbroken(priceText(price)) + periodOf(days);
  if (total === price) return `**${monthly}**`;
  const reduced = t('reducedMonths', { count: reducedMonths ?? 1, price: unbroken(priceText(total)) });
  return reducedMonths ? t('thenMonthly', { reduced, price: monthly }) : reduced;
}

/** Returns a text about the booked plan that a change at once would cancel. */
function useLostBooking() {
  const bookedPlan = useBookedPlan();
  return bookedPlan && `${bookedPlan} ${t('Dashboard.Plan.bookedPlanGivesWay')}`;
}

/**
 * Reads the booked plan again if the last read failed. The page must know it, or a change could cancel a booked plan
 * without a word to the customer.
 */
function useBookingRead() {
  const dispatch = useAppDispatch();
  const line = useAppSelector(currentSubscriptionSelector);
  const hasFailed = useAppSelector(hasNextPlanFailedSelector);
  const again = () => line && void dispatch(fetchNextPlan(line));
  const readIfFailed = useEffectEvent(() => hasFailed && again());
  useEffect(() => void readIfFailed(), []);
  return { isKnown: useAppSelector(isNextPlanKnownSelector), hasFailed, again };
}

/**
 * Returns the renewal date as text. Null if the plan can't change with the renewal, because the line doesn't renew or
 * another plan is booked already.
 */
function useRenewalDate() {
  const date = useAppSelector(currentSubscriptionNextRenewalDateSelector);
  const renews = useAppSelector(currentSubscriptionRenewalStatusSelector) === 'ON';
  const hasNextPlan = useAppSelector(nextPlanSelector) !== null;
  return date === null || !renews || hasNextPlan ? null : unbroken(getRenewalDate(date, 'DD MMMM YYYY'));
}

/** Says what the customer will pay, and from when. Without a date, that is from now on. */
function TermsText({ date }: { date: string | null }) {
  const bill = useAppSelector(newOfferBillSelector, shallowEqual);
  const terms = termsOf(bill, useAppSelector(promotionCyclesSelector));
  const payer = usePayerNote(date ? 0 : bill.total);
  const lostBooking = useLostBooking();
  const losesPaidDays = useAppSelector(isPaidBeyondThisCycleSelector) && !date;
  // The operator's label files may use the price and its period as separate values.
  const values = { date, terms, price: unbroken(priceText(bill.total)), periodicity: periodOf(bill.days) };
  const texts = [
    t(date ? 'delayedChangePlanConfirmContent' : 'changePlanNowConfirmContent', values),
    losesPaidDays && t('SignUp.CustomiseValidity.note2'),
    !date && lostBooking,
    payer,
  ];
  return <EmphasizedSubText gray textAlign="center" text={texts.filter(Boolean).join('\n\n')} />;
}

export function ChangePlanConfirmation({ route }: ScreenProps) {
  const { isOfferValid, canConfirm, isBusy, confirm } = useConfirmation();
  const renewalDate = useRenewalDate();
  const lostBooking = useLostBooking();
  const booking = useBookingRead();
  const changesAtOnce = useAppSelector(isPaidBeyondThisCycleSelector);
  const [chosen, setChosen] = useState<Moment>();
  const [isAsking, setAsking] = useState(false);
  // "later" is no longer possible if the app has read a booked plan since the customer chose it.
  const offered = chosen === 'later' && !renewalDate ? undefined : chosen;
  const moment = changesAtOnce ? 'now' : offered;

  function accept() {
    setAsking(false);
    if (moment && canConfirm) confirm(moment);
  }

  const missingMoment = moment || booking.hasFailed ? undefined : t('Dashboard.Plan.chooseMoment');
  const moments = changesAtOnce ? (
    <ChangesAtOnce />
  ) : (
    <MomentSection
      offersNow={route.name.includes('changePlan') && (AppConfig.canChangePlanNow || !renewalDate)}
      renewalDate={renewalDate}
      bookedPlan={lostBooking}
      chosen={moment}
      onChoose={wanted => !isBusy && setChosen(wanted)}
    />
  );
  return (
    <ConfirmationPage
      stillToChoose={isOfferValid ? missingMoment : t('Dashboard.Plan.choosePlanFirst')}
      button={
        <OfferButton
          text={t('confirm')}
          disabled={!canConfirm || !moment || !booking.isKnown}
          isLoading={isBusy}
          onPress={() => setAsking(true)}
        />
      }
    >
      {booking.hasFailed ? (
        <ListState compact status="failed" failedText={t('Dashboard.Plan.bookedPlanUnread')} onRetry={booking.again} />
      ) : (
        moments
      )}
      <ConfirmationDialog
        opened={isAsking}
        title={t('confirmPurchase')}
        icon="confirm-cart"
        iconSize={20}
        confirmContent={<TermsText date={moment === 'later' ? renewalDate : null} />}
        confirm={accept}
        cancel={() => setAsking(false)}
      />
    </ConfirmationPage>
  );
}

/** For a line that is off: it has no renewal to wait for, so its plan changes at once. */
export function ChangePlanConfirmationModeOff() {
  const { isOfferValid, canConfirm, isBusy, confirm } = useConfirmation();
  return (
    <ConfirmationPage
      stillToChoose={isOfferValid ? undefined : t('Dashboard.Plan.choosePlanFirst')}
      button={
        <>
          <PayerNote cents={useAppSelector(amountToPaySelector)} />
          <OfferButton text={t('confirm')} disabled={!canConfirm} isLoading={isBusy} onPress={() => confirm('now')} />
        </>
      }
    />
  );
}
