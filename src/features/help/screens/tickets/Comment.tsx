import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { PrivatePicture } from '@/device/phone/PrivatePicture';
import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';
import { IconRound, quietTextColor, Text, useThemeColors } from '@/kit';
import { useAppSelector } from '@/services/store';

import { credentialSelector, type TicketComment } from '../../state';
import { sentAtOf } from './ticketTexts';

export function Comment({ comment, isOwn }: { comment: TicketComment; isOwn: boolean }) {
  const { dark, colors } = useThemeColors();
  const picture = comment.attachments[0]?.content_url ?? '';
  const credential = useAppSelector(state => credentialSelector(state, picture));
  return (
    <View role="listitem" style={[styles.comment, isOwn && styles.mirrored]}>
      <IconRound
        name={isOwn ? 'user' : 'customer-service'}
        size={20}
        bgSize={36}
        gradient
        bgColor={currentTheme.gradient.pastelBlue}
      />
      <View style={[styles.column, isOwn && styles.ownColumn]}>
        <Text bold gray size={12}>
          {t(isOwn ? 'HelpCenter.you' : 'HelpCenter.customerService')}
        </Text>
        <View
          style={[
            styles.bubble,
            isOwn ? styles.own : [styles.theirs, { backgroundColor: colors.card, borderColor: colors.textLightGray }],
          ]}
        >
          <Text selectable color={isOwn ? currentTheme.white : colors.textGray} style={styles.body}>
            {comment.body}
          </Text>
          {isWebAddress(picture) && (
            <PrivatePicture
              accessible
              aria-label={t('HelpCenter.photo.attached')}
              uri={picture}
              credential={credential}
              style={styles.picture}
            />
          )}
        </View>
        <Text size={12} color={quietTextColor(dark)}>
          {sentAtOf(comment.created_at)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  comment: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, paddingEnd: 24 },
  mirrored: { flexDirection: 'row-reverse', paddingEnd: 0, paddingStart: 24 },
  column: { flex: 1, alignItems: 'flex-start', gap: 4 },
  ownColumn: { alignItems: 'flex-end' },
  bubble: { maxWidth: '100%', gap: 8, paddingVertical: 10, paddingHorizontal: 14, borderRadius: 16 },
  own: { borderTopEndRadius: 4, backgroundColor: currentTheme.secondaryColor },
  theirs: { borderTopStartRadius: 4, borderWidth: 1 },
  body: { lineHeight: 20 },
  picture: { width: 100, height: 130, borderRadius: 8, backgroundColor: currentTheme.gray.silver },
});
