/*
 * Shows the international offers as radio rows and opens the page of the one tapped. The
 * configuration decides whether the two roaming rows appear. The row for calls to another country
 * is there in either case, so the menu is never empty.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { AppConfig } from '@/config';
import { t } from '@/i18n';
import { FooterPage, ListItemOption } from '@/kit';
import { navigate, type RouteName } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { getRoamingGroupCountries, setRoamingCountry } from '../state';

/**
 * A function and not a constant, so that the texts and the configuration are read at each render
 * instead of once when the module loads.
 */
const entries = () =>
  (
    [
      {
        route: 'roamingOffer',
        isOffered: AppConfig.canBuyRoamLikeHome,
        icon: 'home',
        title: t('International.roamLikeHome'),
        description: t('International.roamLikeHomeText'),
      },
      {
        route: 'selectRoamingCountry',
        isOffered: AppConfig.canBuyRoamingPackage,
        icon: 'phone-plane',
        title: t('International.roaming'),
        description: t('International.callFromAbroad'),
      },
      {
        route: 'selectIDDCountry',
        isOffered: true,
        icon: 'phone',
        title: t('International.idd'),
        description: t('International.callAndMessageAnotherCountry'),
      },
    ] as const
  ).filter(({ isOffered }) => isOffered);

/** The menu of offers for travelling and for calls abroad. */
export function International() {
  const dispatch = useAppDispatch();
  const [choice, setChoice] = useState<RouteName>();

  function open(route: RouteName) {
    setChoice(route);
    // The customer chooses no country for Roam Like Home, so take the first one of its group.
    if (route === 'roamingOffer') {
      // This has to come before navigate, because the RoamingOffer screen picks its content by the
      // zone of the country in the store. The other two routes leave that country as it is.
      dispatch(setRoamingCountry(getRoamingGroupCountries(AppConfig.iddCountries, 'ROAM_LIKE_HOME')[0]));
    }
    navigate(route);
  }

  return (
    <FooterPage>
      <View role="radiogroup" aria-label={t('International.title')}>
        {entries().map(({ route, icon, title, description }) => (
          <ListItemOption
            key={route}
            icon={icon}
            title={title}
            description={description}
            selected={route === choice}
            onPress={() => open(route)}
          />
        ))}
      </View>
    </FooterPage>
  );
}
