import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { ignoringFailure } from '@/device/outcomes';
import { links } from '@/device/phone/links';
import { FormInput } from '@/features/ordering/components';
import { t } from '@/i18n';
import {
  Checkbox,
  CS,
  EmphasizedSubText,
  Icon,
  ListItemRadio,
  quietTextColor,
  useThemeColors,
  type HoshiInputPropsType,
} from '@/kit';
import type { FieldProps } from '@/services/forms';

const GENDERS = ['MALE', 'FEMALE'] as const;

export function GenderRadioButtons({ input }: FieldProps) {
  return (
    <View role="radiogroup" aria-label={t('SignUp.ConfirmPersonalInfo.gender')} style={styles.genders}>
      {GENDERS.map(gender => (
        <ListItemRadio
          key={gender}
          radioCircle
          iconSize={14}
          title={t(`gender.${gender}`)}
          selected={input.value === gender}
          onSelect={() => input.onChange(gender)}
          style={styles.gender}
        />
      ))}
    </View>
  );
}

export function BirthdateInput(props: HoshiInputPropsType) {
  const [isFocused, setFocused] = useState(false);
  const name = t('SignUp.ConfirmPersonalInfo.birthdate');
  return (
    <FormInput
      aria-label={name}
      placeholder={t(isFocused ? 'dateFormat' : 'birthdate')}
      keyboardType="phone-pad"
      maxLength={'DD/MM/YYYY'.length}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      {...props}
    />
  );
}

/** For a value from the document, which the customer may not be allowed to change. */
export function LockableInput({ isLocked, ...props }: HoshiInputPropsType & { isLocked: boolean }) {
  const { dark, colors } = useThemeColors();
  if (!isLocked) return <FormInput {...props} />;
  const color = quietTextColor(dark);
  return (
    <FormInput
      {...props}
      editable={false}
      style={[styles.locked, { backgroundColor: dark ? colors.backgroundLight : currentTheme.gray.lightBackground }]}
      inputStyle={[styles.lockedText, { color: dark ? colors.textGray : color }]}
      icon={<Icon name="lock" size={14} color={color} />}
    />
  );
}

export function BillingCheckbox({ input }: FieldProps<boolean>) {
  return (
    <Checkbox
      text={t('SignUp.DeliveryAddress.useAsBilling')}
      isChecked={input.value === true}
      onPress={() => input.onChange(!input.value)}
    />
  );
}

/** Lets the customer tell the support desk that the number was misread. */
export function AmendIdNote() {
  const { colors } = useThemeColors();
  const address = AppConfig.SUPPORT_EMAIL;
  if (!address) return null;
  const subject = encodeURIComponent(t('SignUp.ConfirmPersonalInfo.amendId.subject'));
  const body = encodeURIComponent(t('SignUp.ConfirmPersonalInfo.amendId.body'));
  return (
    <EmphasizedSubText
      gray
      size={13}
      mb={24}
      text={t('SignUp.ConfirmPersonalInfo.importantNote')}
      emphType="link"
      emphStyle={[CS.textLink, { color: colors.textPrimary }]}
      onPressLink={() => ignoringFailure(() => links.open(`mailto:${address}?subject=${subject}&body=${body}`))}
    />
  );
}

const styles = StyleSheet.create({
  genders: { flexDirection: 'row', gap: 12, marginBottom: 20 },
  gender: { flex: 1, gap: 10, paddingVertical: 10, paddingEnd: 0 },
  locked: { borderStyle: 'dashed' },
  lockedText: { paddingEnd: 0 },
});
