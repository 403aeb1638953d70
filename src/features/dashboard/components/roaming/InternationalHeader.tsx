import { Image, StyleSheet, View, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

import { t } from '@/i18n';
import { CS, Flag, FullButton, Heading } from '@/kit';
import { showWebPage } from '@/services/openWebPage';

interface InternationalHeaderProps {
  title: string;
  /** Shown instead of the country's flag. */
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  /** The platform's id: "THA". */
  roamingCountryId?: string | null;
}

/** The head of a roaming or international offer. Its button opens the list of countries in which the offer works. */
export function InternationalHeader({ title, image, imageStyle, roamingCountryId }: InternationalHeaderProps) {
  const countries = t('RoamingOffer.RoamingPackage.linkCountries');
  const showCountries = () => showWebPage(t('RoamingOffer.RoamingPackage.webviewLink'), countries);
  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        {image ? (
          <Image aria-hidden source={image} style={imageStyle} />
        ) : (
          <Flag alpha3={roamingCountryId} flagImageStyle={styles.flag} />
        )}
        <Heading size={15} style={CS.flex}>
          {title}
        </Heading>
      </View>
      <FullButton small text={countries} iconRightSource="arrow-right" onPress={showCountries} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  flag: { width: 35, height: 35 },
});
