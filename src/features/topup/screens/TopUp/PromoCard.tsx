import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Button, CS, Icon, readableOn, Surface, Text } from '@/kit';
import { FormatService } from '@/services/format';

/** Opens the promo page from the boosters. During a celebration it may have its own picture and texts. */
export function PromoCard({ onPress }: { onPress: () => void }) {
  const festive = FormatService.boosterPromoBackground();
  const title = (festive && FormatService.celebrationPromoCardTitle()) || t('promo.boosterCard.title');
  const subtitle = (festive && FormatService.celebrationPromoCardSubTitle()) || t('promo.boosterCard.subTitle');
  const fill = currentTheme.gradient.pastelBlue;
  const color = readableOn(fill);

  return (
    <Button onPress={onPress} activeOpacity={0.9}>
      <Surface fill={fill} style={styles.card}>
        {!!festive && <Image aria-hidden source={festive} resizeMode="cover" style={styles.background} />}
        <View style={festive ? styles.emblemOfBackground : styles.picture}>
          {!festive && (
            <Image aria-hidden source={currentTheme.promoModal.horse} resizeMode="contain" style={styles.picture} />
          )}
        </View>
        <View style={CS.flex}>
          <Text bold size={16} color={color}>
            {title}
          </Text>
          <Text size={13} mt={2} color={color}>
            {subtitle}
          </Text>
        </View>
        <Icon name="arrow-right" size={18} color={color} />
      </Surface>
    </Button>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    overflow: 'hidden',
  },
  background: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, width: 'auto', height: 'auto' },
  emblemOfBackground: { width: '27%', height: 60 },
  picture: { width: 64, height: 60 },
});
