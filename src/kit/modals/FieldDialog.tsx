import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  changeField,
  Field,
  fieldValueSelector,
  resetForm,
  ruleErrorsSelector,
  useForm,
  type FormName,
  type Message,
} from '@/services/forms';
import { useAppDispatch, useAppSelector } from '@/services/store';

import type { GlyphName } from '../icons/Icon';
import { HoshiInput, type HoshiInputPropsType } from '../inputs/HoshiInput';
import { ErrorText } from '../text/ErrorText';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { alarmColor, readableOn } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { Backdrop } from './Backdrop';
import { DialogButtons } from './DialogButtons';
import { DialogCard, DialogEmblem, dialogStyles, DialogTitle } from './DialogCard';
import { Overlay } from './Overlay';

interface FieldDialogProps {
  visible: boolean;
  glyph: GlyphName;
  title: string;
  text: string;
  form: FormName<{ value: string }>;
  /** The field's value whenever the dialog opens. */
  initialValue?: string;
  /** Returns the message for a wrong value. It isn't shown while the field is empty. */
  validate: (value: string) => Message;
  field: Omit<HoshiInputPropsType, 'input' | 'meta'> & { format?: (value: string) => string };
  confirmText: string;
  isDestructive?: boolean;
  onConfirm: (value: string) => void;
  onCancel: () => void;
}

/** In points. With less height, as above a small phone's keyboard, the dialog has no emblem and smaller margins. */
const ROOMY = 480;

/** A dialog that asks for one value, and confirms only a valid one. */
export function FieldDialog(props: FieldDialogProps) {
  const { visible, glyph, title, text, form, initialValue = '', validate, field, onConfirm, ...buttons } = props;
  const dispatch = useAppDispatch();
  const { handleSubmit, valid } = useForm(form, {
    initialValues: { value: '' },
    validate: ({ value }) => ({ value: validate(value) }),
    onSubmit({ value }) {
      // On a phone, the dialog still takes presses while it fades out.
      if (visible) onConfirm(value);
    },
  });
  const message = useAppSelector(state =>
    fieldValueSelector(state, form, 'value') ? ruleErrorsSelector(state, form).fields.value : undefined,
  );

  const beginAnew = useEffectEvent(() => {
    dispatch(resetForm(form));
    dispatch(changeField(form, 'value', initialValue));
  });
  useLayoutEffect(() => {
    if (visible) beginAnew();
  }, [visible]);

  const { dark, colors } = useThemeColors();
  const [isTight, setTight] = useState(false);
  return (
    <Overlay visible={visible} label={title} onRequestClose={buttons.onCancel}>
      <View onLayout={({ nativeEvent }) => setTight(nativeEvent.layout.height < ROOMY)} style={CommonStyles.flex}>
        <Backdrop style={[styles.backdrop, isTight && styles.tight]}>
          <DialogCard maxWidth={420}>
            {!isTight && <DialogEmblem name={glyph} size={26} />}
            <DialogTitle>{title}</DialogTitle>
            <VelmoraText gray style={dialogStyles.text}>
              {text}
            </VelmoraText>
            <Field
              form={form}
              name="value"
              component={HoshiInput}
              hideError
              returnKeyType="go"
              onSubmitEditing={handleSubmit}
              {...field}
            />
            <View style={styles.message}>
              <ErrorText
                text={message}
                size={12}
                color={readableOn(colors.card, alarmColor(dark))}
                textAlign="center"
              />
            </View>
            <DialogButtons {...buttons} disabled={!valid} onConfirm={handleSubmit} style={styles.buttons} />
          </DialogCard>
        </Backdrop>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { paddingHorizontal: 20 },
  tight: { paddingVertical: 8 },
  // Has room for two lines, so that the buttons don't move when a message appears.
  message: { minHeight: 36 },
  buttons: { marginTop: 0 },
});
