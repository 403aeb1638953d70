import { useEffect, useLayoutEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';
import {
  Button,
  ConfirmationDialog,
  FullButton,
  GradientPage,
  HeaderIcon,
  Heading,
  LinkedText,
  pageColumn,
  PageFooter,
  Text,
  useThemeColors,
} from '@/kit';
import { back, type ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppDispatch } from '@/services/store';

import { deleteNotifications, fetchNotifications, messageContentOf, type MessageContent } from '../../state';
import { CopyableText } from '../CopyableText';
import { Html } from '../content/Html';
import { onTapUrl } from '../content/links';
import { usePictureSize } from '../content/usePictureSize';
import { isHtml } from './rowTexts';

function PictureBand({ uri }: { uri: string }) {
  const { dark } = useThemeColors();
  const size = usePictureSize(uri);
  const band = dark ? currentTheme.backgroundDashboardDark : currentTheme.backgroundDashboard;
  return (
    <View aria-hidden style={styles.band}>
      <Image source={band} resizeMode="stretch" style={styles.bandPicture} />
      <Image
        testID="message-picture"
        source={{ uri }}
        resizeMode="contain"
        style={[styles.picture, size ? { aspectRatio: size.width / size.height } : styles.unmeasured]}
      />
    </View>
  );
}

function Foot({ content: { 'T&C': terms, CTA, CTA_Text, CTA_Link: link } }: { content: MessageContent }) {
  const label = link && (CTA || CTA_Text);
  if (!terms && !label) return null;
  return (
    <PageFooter>
      {!!terms && (
        <ScrollView tabIndex={0} style={styles.terms}>
          <Text gray size={10}>
            {terms}
          </Text>
        </ScrollView>
      )}
      {!!label && <FullButton gradient text={label} onPress={() => onTapUrl(link)} />}
    </PageFooter>
  );
}

export function NotificationDetail({ navigation, route: { params = {} } }: ScreenProps) {
  const dispatch = useAppDispatch();
  const [isAsking, setAsking] = useState(false);
  const [title, subtitle, image, ouid] = [params.title, params.subtitle, params.image, params.ouid].map(textOrNone);
  const content = messageContentOf(params.additionalData);
  const { Body: body, Code: code } = content;
  const canDelete = !params.messageId;
  const isMissing = !title && !subtitle && !image && !body && !ouid;

  // A link opens this page without a message.
  useEffect(() => {
    if (isMissing) back();
  }, [isMissing]);

  useEffect(() => void dispatch(fetchNotifications()), [dispatch]);

  useLayoutEffect(() => {
    const button = (
      <Button aria-label={t('delete')} activeOpacity={0.6} onPress={() => setAsking(true)} style={styles.delete}>
        <HeaderIcon name="delete" size={24} />
      </Button>
    );
    navigation.setOptions({ headerRight: () => (canDelete ? button : null) });
  }, [navigation, canDelete]);

  function deleteNotification() {
    if (ouid) dispatch(deleteNotifications(ouid));
    setAsking(false);
    back();
  }

  return (
    <GradientPage>
      <ScrollView bounces={false} tabIndex={0}>
        {!!image && isWebAddress(image) && <PictureBand uri={image} />}
        <View style={styles.texts}>
          {!!title && (
            <Heading gray size={18} textAlign="center">
              {title}
            </Heading>
          )}
          {!!subtitle && (
            <LinkedText gray textAlign="center" text={subtitle} onPressLink={onTapUrl} style={styles.text} />
          )}
          {!!body &&
            (isHtml(body) ? (
              <Html html={body} onPressLink={onTapUrl} />
            ) : (
              <Text gray style={styles.text}>
                {body}
              </Text>
            ))}
          {!!code && <CopyableText text={code} />}
        </View>
      </ScrollView>
      <Foot content={content} />
      <ConfirmationDialog
        opened={isAsking}
        icon="exclamation-mark"
        title={t('confirmContent')}
        confirmContent={t('Dashboard.Notifications.delete')}
        confirm={deleteNotification}
        cancel={() => setAsking(false)}
      />
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  delete: { marginEnd: 6, borderRadius: 22 },
  band: { alignItems: 'center', paddingHorizontal: 36 },
  // The band ends behind the picture, so that no text is on it.
  bandPicture: { position: 'absolute', top: 0, start: 0, end: 0, width: 'auto', height: '82%' },
  picture: { width: '100%', maxWidth: 480, marginTop: 20, borderRadius: 12, backgroundColor: currentTheme.gray.silver },
  unmeasured: { maxWidth: 300, aspectRatio: 1 },
  texts: { ...pageColumn, gap: 12, paddingVertical: 24 },
  text: { lineHeight: 22 },
  terms: { maxHeight: 96 },
});
