import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, Button, CS, Link, Surface, Text, useThemeColors, withoutEmphasis } from '@/kit';
import type { Voucher } from '@/platform';
import { getRenewalDate } from '@/services/format/days';
import { openAnew } from '@/services/navigation';

export const CARD_HEIGHT = 104;
const STUB_WIDTH = 96;
const INSET = 14;
const NOTCH = 14;
const UNBROKEN_DATE = 'D\u00a0MMM\u00a0YYYY';
/** The largest font size of an amount, and the width that it must fit into. */
const AMOUNT = { size: 28, room: 118 };

function Stub({ cents }: { cents: number }) {
  const amount = `${t('vouchers.rm')}${cents / 100}`;
  const fontSize = Math.min(AMOUNT.size, Math.floor(AMOUNT.room / amount.length));
  return (
    <Surface fill={currentTheme.gradient.ombrelBlue} style={styles.stub}>
      <Text bold size={12} color={currentTheme.white} style={styles.off}>
        {t('vouchers.off')}
      </Text>
      <Text bold color={currentTheme.white} style={{ fontSize }}>
        {amount}
      </Text>
    </Surface>
  );
}

interface VoucherCardProps {
  voucher: Voucher;
  /** Makes the card a radio button. */
  choice?: { isChosen: boolean; onPress: () => void };
}

export function VoucherCard({ voucher, choice }: VoucherCardProps) {
  const { dark, colors } = useThemeColors();
  const { amount, labelCode, endDateTime, externalId } = voucher;
  const label = labelCode || externalId;
  const borderColor = choice?.isChosen ? brandTextColor(dark) : colors.textLightGray;
  const notch = [styles.notch, { borderColor, backgroundColor: colors.background }];

  return (
    <View role="article" aria-label={label}>
      <Button
        {...(choice && { role: 'radio', 'aria-checked': choice.isChosen, onPress: choice.onPress })}
        activeOpacity={0.8}
        style={styles.card}
      >
        <Stub cents={amount ?? 0} />
        <View style={[styles.body, { borderColor, backgroundColor: colors.backgroundLight }]}>
          <View style={styles.texts}>
            <Text bold gray size={16}>
              {label}
            </Text>
            {!!endDateTime && (
              <Text gray size={13}>
                {`${t('vouchers.validUntil')}${getRenewalDate(endDateTime, UNBROKEN_DATE)}.`}
              </Text>
            )}
          </View>
          {choice && (
            <Image
              aria-hidden
              source={choice.isChosen ? currentTheme.checkedRadio : currentTheme.uncheckedRadio}
              style={styles.radio}
            />
          )}
        </View>
        <View style={[notch, { top: -NOTCH / 2 }]} />
        <View style={[notch, { bottom: -NOTCH / 2 }]} />
      </Button>
      {/* Lies over the card, because a screen reader can't reach a link inside a radio button. */}
      <Link
        emphasizeSubText
        text={t('t&c')}
        aria-label={`${withoutEmphasis(t('t&c'))}: ${label}`}
        onPress={() => openAnew('voucherTerms', { item: voucher })}
        contentContainerStyle={styles.terms}
        style={[styles.termsText, { color: colors.textGray }]}
        emphStyle={[CS.textBold, { color: colors.textPrimary }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: CARD_HEIGHT, flexDirection: 'row', borderRadius: 12, overflow: 'hidden' },
  stub: { width: STUB_WIDTH, alignItems: 'center', justifyContent: 'center' },
  off: { letterSpacing: 1 },
  body: {
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: INSET,
    borderWidth: 2,
    borderLeftWidth: 0,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
  },
  // The padding at the bottom leaves room for the link.
  texts: { flex: 1, gap: 4, paddingTop: INSET, paddingBottom: 40 },
  radio: { alignSelf: 'center', width: 24, height: 24 },
  notch: {
    position: 'absolute',
    left: STUB_WIDTH - NOTCH / 2,
    width: NOTCH,
    height: NOTCH,
    borderWidth: 2,
    borderRadius: NOTCH / 2,
  },
  terms: { position: 'absolute', left: STUB_WIDTH + INSET, bottom: 2 },
  termsText: { fontSize: 13 },
});
