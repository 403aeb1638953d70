import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  BottomSheet,
  brandTextColor,
  Checkbox,
  EmphasizedSubText,
  FullButton,
  Link,
  quietTextColor,
  SIZE,
  Text,
  useThemeColors,
} from '@/kit';
import { FormatService } from '@/services/format';
import { navigate } from '@/services/navigation';

export interface PromoModalProps {
  visible: boolean;
  onClose: () => void;
  /** Called instead of `onClose` if "Don't show again" is ticked. */
  onHideForever: () => void;
}

function Benefits() {
  const { dark, colors } = useThemeColors();
  return (
    <View
      style={[styles.card, { backgroundColor: colors.card, borderColor: dark ? colors.card : colors.textLightGray }]}
    >
      <View style={styles.lines}>
        <Text bold gray size={16}>
          {t('promo.modal.card.title')}
        </Text>
        <EmphasizedSubText gray size={13} text={t('promo.modal.card.subTitle')} />
      </View>
      {([1, 2] as const).map(row => (
        <View key={row} style={styles.row}>
          <Image aria-hidden source={currentTheme.check} style={styles.tick} />
          <View style={[styles.lines, styles.wide]}>
            <Text bold gray>
              {t(`promo.modal.content.title${row}`)}
            </Text>
            <Text size={12} color={quietTextColor(dark)}>
              {t(`promo.modal.content.subTitle${row}`)}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/** Advertises the running promotion and leads to its offers. */
export function PromoModal({ visible, onClose, onHideForever }: PromoModalProps) {
  const { dark } = useThemeColors();
  const [dontShowAgain, setDontShowAgain] = useState(false);
  const dismiss = dontShowAgain ? onHideForever : onClose;
  const title = FormatService.celebrationPromoTitle() ?? t('promo.modal.title');

  function showOffers() {
    navigate('topUp', { switchToPromo: true });
    dismiss();
  }

  return (
    <BottomSheet visible={visible} label={title} onDismiss={dismiss}>
      <View style={styles.row}>
        <Image aria-hidden source={FormatService.promoModalLogo()} resizeMode="contain" style={styles.logo} />
        <View style={[styles.lines, styles.wide]}>
          <Text role="heading" aria-level={2} size={15} color={brandTextColor(dark)}>
            {title}
          </Text>
          <Text bold gray size={19}>
            {FormatService.celebrationPromoSubTitle() ?? t('promo.modal.subTitle')}
          </Text>
        </View>
      </View>
      <Benefits />
      <Checkbox
        isChecked={dontShowAgain}
        text={t('promo.modal.dontShowAgain')}
        onPress={() => setDontShowAgain(!dontShowAgain)}
        textStyle={styles.wish}
      />
      <View style={styles.lines}>
        <FullButton gradient text={t('promo.modal.showOffers')} onPress={showOffers} />
        <Link role="button" text={t('promo.modal.notNow')} onPress={dismiss} style={styles.notNow} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { gap: 4 },
  wide: { flex: 1 },
  logo: { width: SIZE(112), height: SIZE(112) },
  card: { gap: 14, padding: SIZE(16), borderRadius: 16, borderWidth: 1 },
  tick: { width: 24, height: 24 },
  wish: { fontWeight: '400' },
  notNow: { fontSize: SIZE(15, 'text'), fontWeight: '700' },
});
