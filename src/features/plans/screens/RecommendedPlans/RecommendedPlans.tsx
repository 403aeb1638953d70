/*
 * Shows the ready-made plans as cards and puts the options of a picked one into the offer. Two
 * sources must be there first: the list of plans and the catalogue in which their codes are looked
 * up. A card's figures come from the list, but its price is computed from the catalogue. The pick
 * itself is local state that marks the card and unlocks the OfferBar, while the options go to the
 * store, from which the bar reads its price.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { customerIsLegacySelector, priceKeySelector } from '@/features/account/state';
import { t } from '@/i18n';
import { FooterPage, Heading, ListState, SubscriptionSummary } from '@/kit';
import type { OptionGroups } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  addOptionToNewOffer,
  availableCreditableOptionsSelector,
  availableServiceOptionsSelector,
  chooseOptions,
  newOfferOptionsSelector,
  planSelector,
  sumOfPrices,
} from '../../state';
import { OfferBar } from '../OfferBar';
import { useAvailableOptions } from '../useAvailableOptions';
import { cardRowsOf, kindOf, optionsOf, type RecommendedPlan } from './readyMadePlans';
import { useRecommendedPlans } from './useRecommendedPlans';

const CARD_GAP = 20;
const CARD_PLACEHOLDERS = { count: 3, height: 98, gap: CARD_GAP };

interface PlanListProps {
  title: string;
  plans: readonly RecommendedPlan[];
  catalog: OptionGroups;
  /**
   * Cards are compared with this by identity, so it must be an object out of the list; an equal
   * copy would mark no card.
   */
  picked?: RecommendedPlan;
  onPick: (plan: RecommendedPlan) => void;
}

function PlanList({ title, plans, catalog, picked, onPick }: PlanListProps) {
  const priceKey = useAppSelector(priceKeySelector);
  // The base plan goes into the sum together with the plan's options, so the card shows the price
  // of the whole plan and not just of its parts.
  const basePlan = useAppSelector(planSelector);
  // Without plans the heading goes too, so a customer who may not see the limited plans finds no
  // empty section.
  return plans.length === 0 ? null : (
    <View style={styles.list}>
      <Heading gray size={16}>
        {title}
      </Heading>
      {plans.map((plan, position) => (
        <SubscriptionSummary
          key={position}
          recommendedPlan
          disableFormatValue
          hideLoading
          name={plan.name}
          options={cardRowsOf(plan, catalog)}
          planCharacteristics={{}}
          price={formatPrice(sumOfPrices([basePlan, ...optionsOf(plan, catalog)])[priceKey])}
          bestSeller={plan.bestSeller}
          validity={plan.validity}
          validityPeriod={plan.validityPeriod}
          selected={plan === picked}
          onPress={() => onPick(plan)}
        />
      ))}
    </View>
  );
}

/** The ready-made plans. A pick replaces the options of the offer. */
export function RecommendedPlans({ stepBar, onNext }: { stepBar?: ReactNode; onNext: () => void }) {
  const dispatch = useAppDispatch();
  // This is a list once loaded and a status text before that or after a failure, which is why the
  // page tests for a string.
  const { plans, retry: retryPlans } = useRecommendedPlans();
  const { missing, retry: retryOptions } = useAvailableOptions();
  const catalog = {
    creditableOptions: useAppSelector(availableCreditableOptionsSelector),
    serviceOptions: useAppSelector(availableServiceOptionsSelector),
  };
  const selectedOptions = useAppSelector(newOfferOptionsSelector);
  const seesLimitedTime = useAppSelector(customerIsLegacySelector);
  // Unlike the flag below, this one only puts the bar into its loading state and leaves the cards
  // in place.
  const isStarting = useIsLoading('initNewOffer');
  // While a SIM order starts, the page shows no plans: the start ends with an empty offer, which would drop the plan
  // that the customer has picked.
  const isPreparingOrder = useIsLoading('initSignUp');

  // Later pages may change the offer, so no card is marked when the customer comes back.
  const [picked, setPicked] = useState<RecommendedPlan>();
  // The inner function is the cleanup, which runs when the page loses focus. The useCallback is
  // needed: with a new callback on each render, the cleanup would run after each pick and unmark
  // the card at once.
  useFocusEffect(useCallback(() => () => setPicked(undefined), []));

  function pickPlan(plan: RecommendedPlan) {
    setPicked(plan);
    // The old options must go first, because the next call names none to remove. With voice and
    // texts in the offer and a new plan of data and voice, the texts could otherwise stay. Codes
    // that the catalogue lacks add nothing, so the button still waits for a valid offer.
    dispatch(addOptionToNewOffer(null, selectedOptions));
    dispatch(chooseOptions(optionsOf(plan, catalog), null, kindOf(plan)));
  }

  // One button serves both sources, so it retries both, whichever of them failed.
  function retry() {
    retryPlans();
    retryOptions();
  }

  const list = { catalog, picked, onPick: pickPlan };
  return (
    <FooterPage
      header={stepBar}
      contentContainerStyle={styles.page}
      footer={<OfferBar isUnchosen={!picked} isLoading={isStarting} onNext={onNext} />}
    >
      {typeof plans === 'string' || missing || isPreparingOrder ? (
        <ListState
          status={plans === 'failed' || missing === 'failed' ? 'failed' : 'loading'}
          placeholders={CARD_PLACEHOLDERS}
          onRetry={retry}
          style={styles.belowHeading}
        />
      ) : (
        <View role="radiogroup" aria-label={t('PlanSelection.chooseAPlan')} style={styles.lists}>
          <PlanList
            {...list}
            title={t('PlanSelection.recommended.highSpeedPlan')}
            plans={plans.filter(({ limitedTime }) => !limitedTime)}
          />
          <PlanList
            {...list}
            title={t('PlanSelection.recommended.unlimitedPlan')}
            plans={plans.filter(({ limitedTime }) => limitedTime && seesLimitedTime)}
          />
        </View>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  lists: { gap: 28 },
  list: { gap: CARD_GAP },
  belowHeading: { marginTop: 19 + CARD_GAP },
});
