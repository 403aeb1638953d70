/*
 * Draws the pickers with which a customer composes a plan, and turns her choices into changes of
 * the offer in the store. It holds no state of its own: selectors supply the options, the kind of
 * plan and the selection, and the helpers in pickers.ts decide which pickers appear. A choice or a
 * change of kind is dispatched and comes back through the selectors.
 */
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { fetchMandatoryBonuses, mandatoryBonusesSelector, withoutPromotion } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { OptionSlider } from '../../components';
import {
  availableCreditableOptionsSelector,
  changeDataPlanType,
  chooseOptions,
  dataPlanTypeSelector,
  isNewOfferValidSelector,
  newOfferOptionsSelector,
  optionOfType,
} from '../../state';
import { applyDefaults, kindOfOptions, lacksDataForTexts, pickersOf, promosOf, withFreePass } from './pickers';

/**
 * The plan builder, with one picker for each type of option. Draw it only once the available options are loaded: when
 * it is first drawn, it gives an empty offer the default options.
 */
export function PlanSliders({ isRecommendedPlan }: { isRecommendedPlan: boolean }) {
  const dispatch = useAppDispatch();
  const creditable = useAppSelector(availableCreditableOptionsSelector);
  const selected = useAppSelector(newOfferOptionsSelector);
  const kind = useAppSelector(dataPlanTypeSelector);
  const isValid = useAppSelector(isNewOfferValidSelector);
  const bonuses = useAppSelector(mandatoryBonusesSelector);

  // A recommended offer, or one with options in it, keeps them and only gets its kind set, read
  // from its data option. Without a data option that kind is null, and pickersOf then gives the
  // data picker alone.
  const start = useEffectEvent(() => {
    const keepsSelection = isRecommendedPlan || selected.length > 0;
    dispatch(
      keepsSelection ? changeDataPlanType(kindOfOptions(selected), creditable) : applyDefaults('quota', creditable, []),
    );
  });
  useLayoutEffect(() => start(), []);

  // The effect depends on the ouid alone, so it asks again for other data but not when only the
  // voice option changes.
  const data = optionOfType(selected, 'DATA')?.ouid;
  useEffect(() => void dispatch(fetchMandatoryBonuses(data ? [data] : [])), [dispatch, data]);

  const textsNeedData = kind !== 'unlimited' && !isValid && lacksDataForTexts(selected);
  return pickersOf(creditable, kind).map(({ type, options }) => (
    <OptionSlider
      key={type}
      removeUnavailable
      name={type}
      options={options}
      selectedOptions={selected}
      dataPlanType={kind}
      promos={promosOf(selected, bonuses)}
      dependencyError={type === 'SMS' && textsNeedData ? t('SignUp.ChoosePlan.SMS10Dependency') : undefined}
      onSelect={(toAdd, toRemove) => dispatch(chooseOptions(withFreePass(toAdd, kind, creditable), toRemove))}
      onChangeDataPlanType={wanted => dispatch(withoutPromotion(applyDefaults(wanted, creditable, selected)))}
    />
  ));
}
