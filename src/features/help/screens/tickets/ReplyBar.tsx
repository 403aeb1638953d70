import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { t } from '@/i18n';
import { ActivityIndicator, Button, Icon, PageFooter, useThemeColors } from '@/kit';
import { Field, useForm } from '@/services/forms';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { canUseHelpDeskSelector, replyFormOf, updateIssue } from '../../state';
import { MessageInput } from './MessageInput';
import { PhotoButton } from './PhotoButton';

const SHORTEST_REPLY = 2;
const SIDE = 44;

export function ReplyBar({ ticketId }: { ticketId: number }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const isSending = useIsLoading('updateIssue');
  // Only a browser needs this: on a phone, the field grows with its text by itself.
  const [textHeight, setTextHeight] = useState(SIDE);
  const form = replyFormOf(ticketId);
  const { valid, dirty, handleSubmit } = useForm(form, {
    initialValues: { message: '' },
    validate: ({ message = '' }) => ({ message: message.length < SHORTEST_REPLY && t('HelpCenter.comment') }),
    onSubmit({ message, photo }) {
      dispatch(updateIssue(ticketId, message, photo));
      Keyboard.dismiss();
    },
  });

  // The form stays open, and keeps what the customer has typed.
  if (!useAppSelector(canUseHelpDeskSelector)) return null;
  return (
    <PageFooter>
      <View style={styles.bar}>
        <Field
          form={form}
          name="message"
          component={MessageInput}
          placeholder={t('HelpCenter.comment')}
          readOnly={isSending}
          returnKeyType="send"
          blurOnSubmit
          onSubmitEditing={handleSubmit}
          onContentSizeChange={({ nativeEvent }) => setTextHeight(nativeEvent.contentSize.height)}
          containerStyle={styles.box}
          style={[styles.message, platform.isBrowser && { height: dirty ? textHeight : SIDE }]}
        />
        <Field
          form={form}
          name="photo"
          component={PhotoButton}
          disabled={isSending}
          emptyStyle={styles.square}
          photoStyle={styles.square}
        />
        <Button
          aria-label={t('HelpCenter.send')}
          aria-busy={isSending}
          activeOpacity={0.7}
          disabled={isSending || !valid}
          onPress={handleSubmit}
          style={[styles.square, styles.send, !valid && !isSending && styles.idle]}
        >
          {isSending ? (
            <ActivityIndicator aria-hidden />
          ) : (
            <Icon name="paper-plane" size={24} color={colors.textPrimary} />
          )}
        </Button>
      </View>
    </PageFooter>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: 2, marginEnd: -10 },
  box: { flex: 1, marginEnd: 6, borderRadius: SIDE / 2 },
  message: { maxHeight: 124, paddingVertical: 12, paddingHorizontal: 16, lineHeight: 20 },
  square: { width: SIDE, height: SIDE },
  send: { alignItems: 'center', justifyContent: 'center', borderRadius: SIDE / 2 },
  idle: { opacity: 0.4 },
});
