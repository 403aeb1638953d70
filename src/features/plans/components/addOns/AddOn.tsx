import { useEffect, useEffectEvent, useId } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { priceKeySelector } from '@/features/account/state';
import { availableAddonsTopUpsSelector, chooseTopUps, selectedOffersSelector } from '@/features/topup/state';
import { t } from '@/i18n';
import { pageColumn, Tabs, TermsLine } from '@/kit';
import type { CatalogOption } from '@/platform';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  availableCreditableOptionsSelector,
  availableServiceOptionsSelector,
  chooseOptions,
  hasAvailableOptionsSelector,
  holdsOption,
  newOfferOptionsSelector,
  validateSelectedOptions,
} from '../../state';
import { addOnsOfGroup, type AddOnGroup } from './addOnRows';
import { ServiceOption } from './ServiceOption';

interface Choices<Option> {
  options: readonly Option[];
  selectedOptions: readonly CatalogOption[];
  /** "radio" to choose one option, "checkbox" for several. */
  role: 'radio' | 'checkbox';
  onToggle: (option: Option, wasSelected: boolean) => void;
}

function Glow() {
  const id = useId();
  return (
    <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="0%" r="80%" fx="50%" fy="0%">
          <Stop offset="0" stopColor={currentTheme.primaryColor} stopOpacity={0.18} />
          <Stop offset="1" stopColor={currentTheme.primaryColor} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

function ServiceOptions<Option extends CatalogOption>(props: Choices<Option> & { title: string }) {
  const { options, selectedOptions, role, onToggle, title } = props;
  const priceKey = useAppSelector(priceKeySelector);
  if (options.length === 0) return null;

  return (
    <>
      <Glow />
      <ScrollView contentContainerStyle={styles.page}>
        <View role={role === 'radio' ? 'radiogroup' : 'group'} aria-label={title} style={styles.list}>
          {options.map(option => (
            <ServiceOption
              key={option.ouid}
              role={role}
              option={option}
              price={option.price[priceKey]}
              selected={holdsOption(selectedOptions, option)}
              onPress={() => onToggle(option, holdsOption(selectedOptions, option))}
            />
          ))}
        </View>
        <TermsLine url={`${AppConfig.WEBSITE_URL}/terms-conditions/ombrel`} />
      </ScrollView>
    </>
  );
}

function AddOnTabView<Option extends CatalogOption>(props: Choices<Option>) {
  const tab = (key: AddOnGroup, title: string) => ({
    key,
    title,
    page: <ServiceOptions {...props} title={title} options={addOnsOfGroup(props.options, key)} />,
  });
  return <Tabs tabs={[tab('SOCIAL', t('promo.subTabs.oneTime')), tab('OTHER', t('promo.subTabs.planBooster'))]} />;
}

function PlanAddOns() {
  const dispatch = useAppDispatch();
  const options = useAppSelector(availableServiceOptionsSelector);
  const creditable = useAppSelector(availableCreditableOptionsSelector);
  const selected = useAppSelector(newOfferOptionsSelector);

  // Wait for the available options: checked against empty lists, the offer would lose all its options.
  const isKnown = useAppSelector(hasAvailableOptionsSelector);
  const dropUnavailable = useEffectEvent(() => dispatch(validateSelectedOptions(options, creditable)));
  useEffect(() => {
    if (isKnown) dropUnavailable();
  }, [isKnown]);

  return (
    <AddOnTabView
      role="checkbox"
      options={options}
      selectedOptions={selected}
      onToggle={(option, wasSelected) => dispatch(wasSelected ? chooseOptions(null, option) : chooseOptions(option))}
    />
  );
}

function BoosterAddOns() {
  const dispatch = useAppDispatch();
  const options = useAppSelector(availableAddonsTopUpsSelector);
  const selected = useAppSelector(selectedOffersSelector);
  return (
    <AddOnTabView
      role="radio"
      options={options}
      selectedOptions={selected}
      onToggle={(option, wasSelected) =>
        dispatch(wasSelected ? chooseTopUps(null, option) : chooseTopUps(option, selected))
      }
    />
  );
}

/**
 * The add-ons, in two tabs. The customer adds any number of them to a plan, or buys one as a booster (a top-up). Fills
 * its parent.
 */
export const AddOn = ({ isBooster }: { isBooster?: boolean }) => (isBooster ? <BoosterAddOns /> : <PlanAddOns />);

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: 20, paddingVertical: 20 },
  list: { gap: 14 },
});
