/*
 * Shows one piece of news or one deal in full: its banner, its texts and, if it has a web address,
 * a button that opens it. Both exported screens pass their route parameter to NotificationDetail,
 * which reads it with contentItemOf before anything is drawn. If no item comes out of that, the
 * screen draws nothing and goes back.
 */
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { CS, FullButton, Text, useThemeColors } from '@/kit';
import { back, type ScreenProps } from '@/services/navigation';
import { showWebPage } from '@/services/openWebPage';

import { Banner } from '../../components/content/Banner';
import { contentItemOf } from '../../state';
import { dashboardColumn } from '../Dashboard/measures';

/**
 * Each occurrence becomes a blank line, so "One{{NEW_LINE}}Two" is drawn as two paragraphs.
 */
const PARAGRAPH_BREAK = '{{NEW_LINE}}';

/** `data` is a route parameter, so it may come from a link. */
function NotificationDetail({ data, webTitle }: { data: unknown; webTitle?: string }) {
  const { colors } = useThemeColors();
  // This makes a new object at each render, so `item` would be a poor dependency for an effect.
  // The boolean below stays equal between renders.
  const item = contentItemOf(data);

  const isMissing = !item;
  // Navigating during a render is a side effect, so it waits for the effect. The hook also has to
  // stand before the early return, as hooks must run in the same order at each render.
  useEffect(() => {
    if (isMissing) back();
  }, [isMissing]);
  if (!item) return null;

  // `title` and `sub` are empty texts if the item had none, and their blocks are then left out.
  // `url` is undefined unless it was a web address, and without it there is no button.
  const { title, sub, url, button } = item;
  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={[CS.flex, { backgroundColor: colors.background }]}>
      <View>
        <Image aria-hidden source={currentTheme.backgroundDashShort} resizeMode="stretch" style={styles.band} />
        <SafeAreaView edges={['top']} style={dashboardColumn}>
          <Banner item={item} style={styles.banner} />
        </SafeAreaView>
      </View>
      <ScrollView bounces={false} tabIndex={0} contentContainerStyle={[dashboardColumn, styles.texts]}>
        {!!title && (
          <Text role="heading" aria-level={2} bold gray size={18} textAlign="center">
            {title}
          </Text>
        )}
        {!!sub && (
          <Text gray textAlign="center" style={styles.body}>
            {sub.replaceAll(PARAGRAPH_BREAK, '\n\n')}
          </Text>
        )}
      </ScrollView>
      {!!url && (
        <FullButton
          gradient
          text={button || t('learnMore')}
          onPress={() => showWebPage(url, webTitle)}
          marginStyle={[dashboardColumn, styles.button]}
        />
      )}
    </SafeAreaView>
  );
}

export function WhatsNewDetails({ route }: ScreenProps) {
  // A route without parameters gives undefined here, which ends in going back like any other
  // unreadable item.
  return <NotificationDetail data={route.params?.data} />;
}

export function DealsDetails({ route }: ScreenProps) {
  return <NotificationDetail data={route.params?.data} webTitle={t('Dashboard.Deals.title')} />;
}

/**
 * The band is absolute and adds no height. Its 82% is measured from the top inset, the banner's
 * margin and the banner together: if these make 250, the band is 205 high.
 */
const styles = StyleSheet.create({
  // At every width the band ends behind the picture, so that no text is on it.
  band: { position: 'absolute', top: 0, width: '100%', height: '82%' },
  // Below the header, which covers the band.
  banner: { marginTop: 72, boxShadow: '0 0 0 2px rgba(255, 255, 255, 0.9), 0 4px 16px rgba(0, 0, 0, 0.2)' },
  texts: { gap: 12, paddingVertical: 24 },
  body: { lineHeight: 22 },
  button: { paddingTop: 8, paddingBottom: 22 },
});
