import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  CS,
  DateTimeLabel,
  IconRound,
  momentText,
  quietTextColor,
  Text,
  Touchable,
  UnreadDot,
  useThemeColors,
} from '@/kit';

import type { InboxNotification } from '../../state';
import { previewOf, rowTitleOf } from './rowTexts';

export function MessageRow({ message, onPress }: { message: InboxNotification; onPress: () => void }) {
  const { dark } = useThemeColors();
  const { isRead, notificationDate, content } = message;
  const title = rowTitleOf(message);
  const preview = previewOf(content.Body ?? '');
  const arrival = notificationDate > 0 && momentText(notificationDate);
  const label = [!isRead && t('Dashboard.Notifications.unread'), title, preview, arrival].filter(Boolean).join(', ');

  return (
    <Touchable aria-label={label} onPress={onPress} style={styles.row}>
      <View>
        <IconRound name="notif-on" size={18} bgSize={40} gradient bgColor={currentTheme.gradient.pastelBlue} />
        {!isRead && <UnreadDot />}
      </View>
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <Text bold gray numberOfLines={3} style={CS.flex}>
            {title}
          </Text>
          {notificationDate > 0 && (
            <DateTimeLabel timestamp={notificationDate} style={[styles.date, { color: quietTextColor(dark) }]} />
          )}
        </View>
        {!!preview && (
          <Text gray size={12} numberOfLines={1}>
            {preview}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  firstLine: { flexDirection: 'row', gap: 10 },
  date: { maxWidth: 96, marginTop: 1, fontSize: 12, textAlign: 'right' },
});
