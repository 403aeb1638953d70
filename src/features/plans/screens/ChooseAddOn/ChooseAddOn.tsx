/*
 * Lays out the add-on step around a step bar, an alert and a price bar that the caller supplies.
 * The state of the available options decides the body: the list of add-ons, or a status with a
 * retry while they are missing. The price bar comes and goes with the list, so the customer can't
 * continue from here without options.
 */
import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BasePlanAlert, GradientPage, ListState, pageColumn, PageFooter } from '@/kit';
import type { ScreenProps } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { AddOn } from '../../components';
import { isNewOfferValidSelector } from '../../state';
import { AddMoreHint, isRecommended } from '../steps';
import { useAvailableOptions } from '../useAvailableOptions';

interface ChooseAddOnProps {
  stepBar?: ReactNode;
  /** Shown while the offer isn't valid. */
  alert: { title: string; subtitle: string };
  priceBar: ReactNode;
}

/** The step on which the customer adds add-ons to the plan. */
export function ChooseAddOn({ stepBar, alert, priceBar }: ChooseAddOnProps) {
  // The hint depends on the current route, so this component must be rendered inside a screen.
  const showsHint = isRecommended(useRoute<ScreenProps['route']>());
  const { missing, retry } = useAvailableOptions();
  // While the options are missing the customer can't repair the offer here, so the alert waits for
  // them.
  const showsAlert = !useAppSelector(isNewOfferValidSelector) && !missing;
  // The head is left out when it has nothing to show, as its padding would still take up space.
  return (
    <GradientPage>
      {(!!stepBar || showsHint || showsAlert) && (
        <View style={styles.head}>
          {stepBar}
          {showsHint && <AddMoreHint />}
          {showsAlert && <BasePlanAlert {...alert} />}
        </View>
      )}
      {missing ? <ListState status={missing} onRetry={retry} style={styles.missing} /> : <AddOn />}
      {!missing && <PageFooter>{priceBar}</PageFooter>}
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  head: { ...pageColumn, gap: 8, paddingTop: 16, paddingBottom: 4 },
  missing: { ...pageColumn, flex: 1, paddingTop: 20 },
});
