/*
 * Lets the customer pick how many days to pay ahead on a slider, and previews the resulting bill.
 * The position lives in the component, and the chosen option, the discount and the days are
 * derived from it on each render. The draft bill is computed with that option passed in, so the
 * store needn't hold the choice yet. It is written to the offer only when the customer goes on,
 * except that sliding back to 0 clears a held validity at once.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { useAllOptions } from '@/features/dashboard/components';
import { upfrontOptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { BulletList, FooterPage, Heading, readableOn, Slider, Text, withoutEmphasis } from '@/kit';
import type { ProductOffering } from '@/platform';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { OrderSummary } from '../../components';
import { NoteBox } from '../../components/NoteBox';
import { CharacteristicSliderLabel } from '../../components/picker/CharacteristicSliderLabel';
import {
  chooseValidity,
  clearPlanValidity,
  isNewOfferValidSelector,
  newOfferDraftBillSelector,
  newOfferValiditySelector,
  validityTermsOf,
} from '../../state';
import { useOneStep } from '../steps';

/** Returns the slider's first position. 0 stands for paying month by month; the options follow in their order. */
const firstPosition = (options: readonly ProductOffering[], held: ProductOffering | null) =>
  options.findIndex(({ ouid, name }) => (held ? ouid === held.ouid : name === 'UPFRONT_DISCOUNT_90DAYS')) + 1;

const Banner = () => (
  <View style={styles.banner}>
    <View style={styles.headline}>
      <Text bold size={10} color={readableOn(currentTheme.pastelYellow)} style={styles.badge}>
        {t('SignUp.CustomiseValidity.new')}
      </Text>
      <Heading gray size={18} style={styles.title}>
        {t('SignUp.CustomiseValidity.header')}
      </Heading>
    </View>
    <Text gray textAlign="center">
      {t('SignUp.CustomiseValidity.sub')}
    </Text>
  </View>
);

/**
 * These are the last parts of label keys, so a new note needs a label of the same name. The
 * bullets follow this order.
 */
const NOTES = ['note1', 'note2', 'note3'] as const;

const Notes = () => (
  <View>
    <Heading gray mb={8}>
      {t('importantNotes')}
    </Heading>
    <BulletList points={NOTES.map(note => withoutEmphasis(t(`SignUp.CustomiseValidity.${note}`)))} />
  </View>
);

interface ValidityStepProps {
  stepBar?: ReactNode;
  onNext: () => void;
}

/** The step on which the customer can pay several months ahead, for a discount. */
export function ValidityStep(props: ValidityStepProps) {
  const isKnown = useAllOptions() !== null;
  // The slider's first position depends on the catalogue, so the new key starts the picker anew once that is loaded.
  return <ValidityPicker key={String(isKnown)} {...props} />;
}

function ValidityPicker({ stepBar, onNext }: ValidityStepProps) {
  const dispatch = useAppDispatch();
  const options = useAppSelector(upfrontOptionsSelector);
  const held = useAppSelector(newOfferValiditySelector);

  // The initial value is computed once for each mount, so a later change of the held validity
  // doesn't move the slider. If the second option is held, findIndex gives 1 and the slider starts
  // at 2. If nothing matches, -1 + 1 gives 0, which is paying month by month.
  const [position, setPosition] = useState(() => firstPosition(options ?? [], held));
  // Positions are one ahead of the array's indexes: position 2 reads options[1], and position 0
  // reads options[-1], which is undefined and so means no option.
  const chosen = options?.[position - 1];
  const { discount } = validityTermsOf(chosen);
  // This price is taken without the chosen option, as the basis for deciding whether its discount
  // is worth anything.
  const monthly = useAppSelector(state => newOfferDraftBillSelector(state).price);
  // With a price of 0 or a discount of 0 there is nothing to save, so the choice counts as none:
  // the bill ignores it, the notes stay hidden and the next step clears the validity. The slider
  // still stays where the customer put it.
  const validity = monthly * discount === 0 ? undefined : chosen;
  const isValid = useAppSelector(isNewOfferValidSelector);
  // The comparison is by field, so a bill object with the same values doesn't cause another
  // render.
  const bill = useAppSelector(state => newOfferDraftBillSelector(state, validity), shallowEqual);
  // Mark 0 has no option, so it falls back to the length of the plan's normal cycle. The function
  // serves the marks as well as the value text, which keeps the two in agreement.
  const daysAt = (mark: number) => validityTermsOf(options?.[mark - 1]).days || AppConfig.planCycle;

  // Keep only whole positions, so that React draws the page again for a new choice and not for every move.
  function slideTo(value: number) {
    // A drag to 1.4 gives 1 and one to 1.6 gives 2, so the position can index the options.
    setPosition(Math.round(value));
    // Once the validity is cleared, held is empty, and further moves around 0 dispatch nothing.
    if (Math.round(value) === 0 && held) dispatch(clearPlanValidity());
  }

  // There are three cases. A validity that saves money is stored. With the options loaded but no
  // such validity, an earlier one is cleared, which also covers a move from a held option to one
  // without a discount. If the options never loaded, the customer had no slider to choose with, so
  // the offer keeps what it has.
  const next = useOneStep(() => {
    if (validity) {
      dispatch(chooseValidity(validity));
    } else if (options) {
      dispatch(clearPlanValidity());
    }
    onNext();
  });

  return (
    <FooterPage
      header={stepBar}
      contentContainerStyle={styles.page}
      footer={
        <OrderSummary
          label={t('yourNewPlan')}
          bill={bill}
          buttonLabel={t('next')}
          buttonDisabled={!isValid}
          onPress={next}
        />
      }
    >
      <Banner />
      {options && (
        <>
          <View style={styles.picker}>
            <CharacteristicSliderLabel unitType="VALIDITY" />
            <Slider
              testID="SliderCustomValidity"
              aria-label={t('PlanSelection.validity')}
              valueText={t('SignUp.CustomiseValidity.days', { value: daysAt(position) })}
              value={position}
              maximumValue={options.length}
              step={0.01}
              graduation={1}
              graduationLabel={daysAt}
              animateTransitions={false}
              smallThumb
              onValueChange={slideTo}
            />
          </View>
          <NoteBox
            text={
              validity
                ? t('SignUp.CustomiseValidity.promo', { value: discount })
                : t('SignUp.CustomiseValidity.enjoyDiscount')
            }
          />
          {validity && <Notes />}
        </>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24 },
  picker: { gap: 8 },
  banner: { alignItems: 'center', gap: 8 },
  headline: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 9,
    backgroundColor: currentTheme.pastelYellow,
  },
});
