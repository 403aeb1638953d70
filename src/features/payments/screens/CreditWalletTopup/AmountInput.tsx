import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Button, CS, ErrorText, HoshiInput, readableOn, SIZE, Surface, Text, useThemeColors } from '@/kit';
import type { FieldProps } from '@/services/forms';

const PRESETS = [
  ['10', '20', '30'],
  ['50', '60', '100'],
];

interface TileProps {
  value: string;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Tile({ value, isChosen, disabled, onPress }: TileProps) {
  const { colors } = useThemeColors();
  const fill = isChosen ? currentTheme.gradient.ombrelBlue : colors.card;
  return (
    <Button
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.tile}
    >
      <Surface fill={fill} style={[styles.face, !isChosen && { borderWidth: 1, borderColor: colors.textLightGray }]}>
        <Text bold size={15} color={isChosen ? readableOn(fill) : colors.text}>{`RM ${value}`}</Text>
      </Surface>
    </Button>
  );
}

interface AmountInputProps extends FieldProps {
  isLocked: boolean;
  onGo: () => void;
}

/** The field for the amount, with preset amounts and an error message. */
export function AmountInput({ input, meta, isLocked, onGo }: AmountInputProps) {
  const { colors } = useThemeColors();
  return (
    <View style={styles.column}>
      <HoshiInput
        input={input}
        // The message below shows from the start. The box is marked only once the customer has typed something.
        meta={{ ...meta, touched: input.value !== '' }}
        type="digits"
        inputMode="decimal"
        hideError
        autoFocus
        aria-label={t('SelectPayment.insertAmount')}
        placeholder="0"
        returnKeyType="go"
        editable={!isLocked}
        onSubmitEditing={onGo}
        iconLeft={
          <Text bold gray size={AMOUNT_SIZE}>
            {AppConfig.currency}
          </Text>
        }
        style={styles.box}
        textInputStyle={[CS.textBold, styles.amount]}
      />
      <View role="radiogroup" aria-label={t('SelectPayment.insertAmount')} style={styles.column}>
        {PRESETS.map(row => (
          <View key={row.join()} style={styles.row}>
            {row.map(value => (
              <Tile
                key={value}
                value={value}
                isChosen={input.value === value}
                disabled={isLocked}
                onPress={() => input.onChange(value)}
              />
            ))}
          </View>
        ))}
      </View>
      <View style={styles.message}>
        <ErrorText text={meta.error} color={colors.textPrimary} style={styles.rule} />
      </View>
    </View>
  );
}

const AMOUNT_SIZE = 36;
const RULE_LINE = 18;

const styles = StyleSheet.create({
  column: { gap: 10 },
  box: { height: 72, marginBottom: 6 },
  amount: { fontSize: SIZE(AMOUNT_SIZE, 'text') },
  row: { flexDirection: 'row', gap: 10 },
  tile: { flex: 1, borderRadius: 10 },
  face: { height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  // Room for the longest message, so that nothing moves when a message appears or disappears.
  message: { minHeight: 2 * RULE_LINE },
  rule: { lineHeight: RULE_LINE },
});
