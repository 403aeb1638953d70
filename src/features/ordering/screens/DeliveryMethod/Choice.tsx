import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  ActivityIndicator,
  CS,
  ListItemOption,
  quietTextColor,
  Text,
  useThemeColors,
  type ListItemOptionProps,
} from '@/kit';

import type { DeliveryMethodChoice, DeliveryMethodType } from '../../state';
import { methodDescription, methodPrice, methodTitle } from './texts';

const { gradient } = currentTheme;

const pictures: Record<DeliveryMethodType, ListItemOptionProps> = {
  STANDARD: { icon: 'delivery_standard', iconBackground: gradient.pastelBlue },
  DROPSHIP: { icon: 'delivery_selfpickup', iconBackground: gradient.navy },
  PREMIUM_LOW: { icon: 'delivery_express', iconBackground: gradient.pastelYellow },
  PREMIUM: { image: currentTheme.expressDelivery },
};

function PoweredBy({ choice: { type, characteristics } }: { choice: DeliveryMethodChoice }) {
  const { dark } = useThemeColors();
  const partner = characteristics.DeliveryPartner;
  if (type === 'STANDARD' || !partner) return null;
  const isPickup = type === 'DROPSHIP';
  return (
    <View style={styles.poweredBy}>
      <Text bold size={10} color={quietTextColor(dark)}>
        {t('SignUp.DeliveryMethod.poweredBy')}
      </Text>
      <Image
        accessible
        aria-label={partner}
        source={currentTheme.deliveryPartnershipImages[isPickup ? 'DROPSHIP' : 'Go Get']}
        resizeMode="contain"
        style={isPickup ? styles.pickupLogo : styles.riderLogo}
      />
    </View>
  );
}

interface ChoiceProps {
  choice: DeliveryMethodChoice;
  isTapped?: boolean;
  /** Without it the row only shows the method. */
  onPress?: () => void;
}

/** A delivery method. An unavailable one looks flat and pale, but stays readable. */
export function Choice({ choice, isTapped = false, onPress }: ChoiceProps) {
  const { dark, colors } = useThemeColors();
  const { disabled } = choice;
  const quiet = disabled && { color: quietTextColor(dark) };
  return (
    <ListItemOption
      {...pictures[choice.type]}
      iconSize={30}
      iconStyle={disabled && styles.faded}
      imageStyle={disabled && styles.faded}
      title={methodTitle(choice)}
      titleStyle={quiet}
      additional={
        <Text size={12} mt={4} style={quiet}>
          {methodDescription(choice)}
        </Text>
      }
      additionalRight={
        <View style={styles.price}>
          <Text bold primary size={13} numberOfLines={1} style={[CS.textUppercase, quiet]}>
            {methodPrice(choice)}
          </Text>
          {isTapped && <ActivityIndicator style={styles.spinner} />}
        </View>
      }
      additionalBottom={<PoweredBy choice={choice} />}
      selected={isTapped}
      disabled={disabled}
      noDisabledStyled
      onPress={onPress}
      style={[styles.row, disabled && [styles.off, { borderColor: colors.textLightGray }]]}
    />
  );
}

const styles = StyleSheet.create({
  row: { padding: 14, marginBottom: 14 },
  off: { backgroundColor: currentTheme.transparent, boxShadow: 'none', borderStyle: 'dashed' },
  faded: { opacity: 0.35 },
  price: { minWidth: 40, alignSelf: 'flex-start', alignItems: 'flex-end', marginStart: 8 },
  spinner: { position: 'absolute', top: 24, end: 0 },
  poweredBy: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
  pickupLogo: { width: 81, height: 20 },
  riderLogo: { width: 41, height: 23 },
});
