/*
 * Shows a roaming card that is a single large button leading to the choice of a country. It
 * appears only while the current line may change its plan or options.
 */
import { Image, StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, Button, Icon, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { canChangePlanOrOptionsOfCurrentSubscriptionSelector } from '../../state';
import { Card, CARD, CardHead } from '../card/Card';

/**
 * It needs nothing from the component, so it lives outside and stays the same function on every
 * render.
 */
const goToInternational = () => navigate('selectRoamingCountry');

/** Invites the customer to buy a roaming pass. */
export function DashboardCard() {
  const { dark } = useThemeColors();
  const canBuy = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  // The card is left out here, not disabled, and only after both hooks have run.
  if (!canBuy) return null;

  return (
    <Button onPress={goToInternational} style={styles.target}>
      <Card>
        <CardHead title={t('Dashboard.BuyRoaming.title')}>
          <Icon name="arrow-right" size={20} color={brandTextColor(dark)} />
        </CardHead>
        <Image aria-hidden source={currentTheme.destination} resizeMode="cover" style={styles.picture} />
      </Card>
    </Button>
  );
}

/**
 * The radii come from the card's constants, so the button and picture follow a change made there.
 */
const styles = StyleSheet.create({
  target: { borderRadius: CARD.radius },
  // 135 points high on a phone. The fixed ratio keeps a wider card from cutting the plane off.
  picture: { width: '100%', height: 'auto', aspectRatio: 7 / 3, borderRadius: CARD.pictureRadius },
});
