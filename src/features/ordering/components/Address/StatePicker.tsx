import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { BottomSheet, Button, DialogTitle, ErrorText, Icon, ListItemRadio, SIZE, Text, useThemeColors } from '@/kit';
import { hoshiColors } from '@/kit/inputs/hoshiColors';
import type { FieldProps } from '@/services/forms';

import { fieldStyles } from '../formParts';

const STATES = [
  'Johor',
  'Kedah',
  'Kelantan',
  'Kuala Lumpur',
  'Labuan',
  'Melaka',
  'Negeri Sembilan',
  'Pahang',
  'Perak',
  'Perlis',
  'Pulau Pinang',
  'Putrajaya',
  'Sabah',
  'Sarawak',
  'Selangor',
  'Terengganu',
];

/**
 * The `component` of the field for the state. The form decides whether it accepts a prefilled state outside the list.
 */
export function StatePicker({ input, meta }: FieldProps) {
  const { dark } = useThemeColors();
  const colors = hoshiColors({ dark });
  const [isOpen, setOpen] = useState(false);
  const name = t('SignUp.DeliveryAddress.form.region');
  const title = t('SignUp.DeliveryAddress.form.selectRegion');
  const error = input.value || meta?.touched ? meta?.error : undefined;

  function open() {
    Keyboard.dismiss();
    setOpen(true);
  }

  function close() {
    setOpen(false);
    input.onBlur();
  }

  function choose(state: string) {
    input.onChange(state);
    close();
  }

  return (
    <View style={fieldStyles.withRoomForMessage}>
      <Button
        aria-label={input.value ? `${name}: ${input.value}` : name}
        aria-expanded={isOpen}
        onPress={open}
        activeOpacity={0.7}
        style={[styles.box, { borderColor: error ? colors.errorBorder : colors.border }]}
      >
        <View style={styles.texts}>
          {!!input.value && (
            <Text bold size={10} color={colors.label}>
              {name}
            </Text>
          )}
          <Text numberOfLines={1} color={input.value ? colors.text : colors.placeholder}>
            {input.value || name}
          </Text>
        </View>
        <Icon name="arrow-down" size={18} color={colors.text} />
      </Button>
      <ErrorText text={error} color={colors.errorText} style={fieldStyles.message} />
      <BottomSheet visible={isOpen} label={title} onDismiss={close}>
        <DialogTitle>{title}</DialogTitle>
        <View role="radiogroup" aria-label={title}>
          {STATES.map(state => (
            <ListItemRadio
              key={state}
              title={state}
              selected={state === input.value}
              onSelect={() => choose(state)}
              style={styles.row}
            />
          ))}
        </View>
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: Math.max(SIZE(52), 46),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingStart: 14,
    paddingEnd: 10,
    borderWidth: 1,
    borderRadius: 10,
  },
  texts: { flex: 1, gap: 2 },
  row: { paddingVertical: 10, backgroundColor: 'transparent' },
});
