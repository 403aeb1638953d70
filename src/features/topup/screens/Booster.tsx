/*
 * Lists the kinds of extras as radio rows and opens the page of the row that is tapped. A tap
 * clears the top-up selection in the store, marks the row and navigates, in that order. While the
 * price list loads or a choice is set, the spinner shows and the rows are disabled. Coming back to
 * the page clears the choice, so the rows work again once the prices are there.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isCurrentSubscriptionUnlimitedSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ActivityIndicator, FooterPage, ListItemOption } from '@/kit';
import { navigate, type RouteName } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { clearTopUpSelection } from '../state';
import { useEmptyBasket, usePriceList } from './parts/hooks';

const KINDS = [
  { route: 'topUp', icon: 'chooseaplan_slider', title: 'booster.data' },
  { route: 'addonsBooster', icon: 'addon', title: 'booster.addons' },
  { route: 'topUpHotspot', icon: 'hotspot', title: 'booster.hotspot' },
  { route: 'powerPass', icon: 'power-pass', title: 'booster.powerpass' },
] as const;

/** The menu of what the customer can add to the current line. */
export function Booster() {
  const dispatch = useAppDispatch();
  useEmptyBasket();
  const { isLoading } = usePriceList();
  const isUnlimited = useAppSelector(isCurrentSubscriptionUnlimitedSelector);
  const [choice, setChoice] = useState<RouteName>();
  // useCallback keeps the effect the same between renders. With a new function each time it would
  // run again after the tap's own render and wipe the choice at once.
  useFocusEffect(useCallback(() => setChoice(undefined), []));
  // The choice counts as busy too, so a second tap can't open another page before the first one
  // has appeared.
  const isBusy = isLoading || choice !== undefined;

  function open(route: RouteName) {
    dispatch(clearTopUpSelection());
    setChoice(route);
    navigate(route);
  }

  return (
    <FooterPage contentContainerStyle={styles.page}>
      <View style={styles.spinner}>{isBusy && <ActivityIndicator />}</View>
      <View role="radiogroup" aria-label={t('booster.title')}>
        {KINDS.filter(({ route }) => isUnlimited || route !== 'topUpHotspot').map(({ route, icon, title }) => (
          <ListItemOption
            key={route}
            icon={icon}
            title={t(title)}
            selected={route === choice}
            disabled={isBusy}
            noDisabledStyled
            onPress={() => open(route)}
          />
        ))}
      </View>
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  // Always takes up its room, so that no row moves when it appears.
  spinner: { height: 32, justifyContent: 'center' },
});
