/*
 * Draws the payment mean of a timeline entry as one row with an optional picture, an optional name
 * and a note. PaymentMeanChangeDetails chooses the case from the mean's type, Card words the card
 * case, and both hand their texts to Details, which does the layout.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { formatEmailNumber } from '@/features/payments/state';
import { has, t } from '@/i18n';
import { CS, IconRound, quietTextColor, SIZE, Text, useThemeColors } from '@/kit';
import type { PaymentMean } from '@/platform';
import { getRenewalDate } from '@/services/format/days';
import { textOrNone } from '@/services/records';

const PICTURE_SIZE = 36;

function Details({ picture, name, note }: { picture?: ReactNode; name?: string; note: string }) {
  const { dark } = useThemeColors();
  return (
    <View style={styles.row}>
      {picture}
      <View style={CS.flex}>
        {!!name && (
          <Text bold gray size={13}>
            {name}
          </Text>
        )}
        <Text size={12} color={quietTextColor(dark)}>
          {note}
        </Text>
      </View>
    </View>
  );
}

function Card({ characteristics, endDateTime }: PaymentMean) {
  // Without a readable number there is nothing to mask, so the row falls back to the general name
  // of a credit card and leaves out brand and expiry.
  const cardNumber = textOrNone(characteristics?.cardNumber);
  const picture = (
    <IconRound
      name="payment-card"
      size={18}
      bgSize={PICTURE_SIZE}
      gradient
      bgColor={currentTheme.gradient.pastelBlue}
    />
  );
  if (!cardNumber) return <Details picture={picture} note={t('paymentMean.CREDIT_CARD.name')} />;

  const brand = textOrNone(characteristics?.cardType)?.toUpperCase();
  // A missing end date leaves this falsy, and the filter below then drops it together with its
  // separator. "visa" and "EXP 03/27" become "VISA - EXP 03/27"; without a brand only "EXP 03/27"
  // is left.
  const expiry = endDateTime && `EXP ${getRenewalDate(endDateTime, 'MM/YY')}`;
  return (
    <Details
      picture={picture}
      name={t('paymentMean.CREDIT_CARD.mask', { mask: cardNumber.slice(-4) })}
      note={[brand, expiry].filter(Boolean).join(' - ')}
    />
  );
}

/** The card or account that was added or changed. */
export function PaymentMeanChangeDetails({ paymentMean }: { paymentMean: PaymentMean }) {
  const { type, characteristics } = paymentMean;
  // The type inside the characteristics counts only for a BRAINTREE mean. For other means it is
  // ignored, even if it is filled.
  const providerType = type === 'BRAINTREE' ? characteristics?.type : undefined;

  if (type === 'CREDIT_CARD' || providerType === 'CREDIT_CARD') return <Card {...paymentMean} />;
  if (providerType === 'PAYPAL') {
    return (
      <Details
        picture={<Image aria-hidden source={currentTheme.paypal} resizeMode="contain" style={styles.picture} />}
        name={formatEmailNumber(textOrNone(characteristics?.email))}
        note="PAYPAL"
      />
    );
  }
  // Reached by the other types, and by a BRAINTREE mean that is neither a card nor PayPal. A type
  // without a text of its own draws nothing, so no raw text key appears in the row.
  const name = `paymentMean.${type}.name`;
  return has(name) ? <Details note={t(name)} /> : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 4 },
  picture: { width: SIZE(PICTURE_SIZE), height: SIZE(PICTURE_SIZE), borderRadius: 8 },
});
