/*
 * Draws one benefit as a card: glyph, title, up to two further lines, and, where the caller
 * supplies them, a discount and a delete icon. The row keeps nothing of the benefit itself; its
 * props decide what is shown. The only state is whether the removal question is open, and
 * `onDelete` runs only once that question is confirmed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, ConfirmationDialog, CS, Icon, IconRound, Text, useThemeColors } from '@/kit';
import { formatPrice } from '@/services/format/prices';

export interface BonusDetailRowProps {
  title: string;
  /**
   * This and `additionalSubtitle` are drawn as separate lines in this order; an empty or missing
   * one is skipped.
   */
  subtitle?: string;
  additionalSubtitle?: string;
  /** What the bonus takes off, in cents. */
  promotionPrice?: number | null;
  /**
   * Changes the glyph and the colours only. An invalid row keeps its delete icon if `onDelete` is
   * given.
   */
  isInvalid?: boolean;
  /**
   * Called when the customer has confirmed that she wants to remove the bonus. Without it, the row has no button for
   * that.
   */
  onDelete?: () => void;
}

/**
 * A discount arrives as a positive number of cents and gets its minus here: 500 is shown with "-"
 * before the currency, 0 without a sign.
 */
function Details({ promotionPrice }: { promotionPrice: number }) {
  const { dark } = useThemeColors();
  return (
    <View style={styles.details}>
      <Text bold gray uppercase size={12}>
        {t('SignUp.ConfirmPlan.discount')}
      </Text>
      <Text bold color={brandTextColor(dark)}>
        {`${promotionPrice ? '-' : ''}${AppConfig.currency}${formatPrice(promotionPrice)}`}
      </Text>
    </View>
  );
}

function RemoveButton({ onDelete }: { onDelete: () => void }) {
  const { colors } = useThemeColors();
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <Icon
        name="delete"
        size={20}
        color={colors.textGray}
        label={t('SignUp.ConfirmPlan.removeBonus')}
        onPress={() => setIsAsking(true)}
      />
      <ConfirmationDialog
        opened={isAsking}
        icon="delete"
        iconSize={20}
        title={t('SignUp.ConfirmPlan.deleteConfirmationModal.title')}
        confirmContent={t('SignUp.ConfirmPlan.deleteConfirmationModal.subtitle')}
        cancel={() => setIsAsking(false)}
        confirm={() => {
          // The question closes before `onDelete` runs, because the removal can take this row, and
          // the dialog with it, off the screen.
          setIsAsking(false);
          onDelete();
        }}
      />
    </>
  );
}

export function BonusDetailRow(props: BonusDetailRowProps) {
  const { title, subtitle, additionalSubtitle, promotionPrice, isInvalid, onDelete } = props;
  const { dark, colors } = useThemeColors();
  // In dark mode both looks share one background, so there only the glyph and its accent tell an
  // invalid row from a valid one.
  const { glyph, accent, tint } = isInvalid ? looks.invalid : looks.valid;
  return (
    <View style={[styles.card, { backgroundColor: dark ? colors.backgroundLight : tint }]}>
      <View style={styles.main}>
        <IconRound name={glyph} size={18} bgSize={32} bgColor={accent} />
        <View style={CS.flex}>
          <Text bold gray>
            {title}
          </Text>
          {[subtitle, additionalSubtitle].map(
            (line, position) =>
              !!line && (
                <Text key={position} gray size={13} mt={2}>
                  {line.trim()}
                </Text>
              ),
          )}
        </View>
        {onDelete && <RemoveButton onDelete={onDelete} />}
      </View>
      {typeof promotionPrice === 'number' && <Details promotionPrice={promotionPrice} />}
    </View>
  );
}

const looks = {
  valid: { glyph: 'rewards', accent: currentTheme.successColor, tint: currentTheme.successBackgroundColor },
  invalid: { glyph: 'exclamation-mark', accent: currentTheme.errorColor, tint: currentTheme.errorBackgroundColor },
} as const;

const styles = StyleSheet.create({
  card: { gap: 6, paddingHorizontal: 12, paddingVertical: 10, borderRadius: 10 },
  main: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  details: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
