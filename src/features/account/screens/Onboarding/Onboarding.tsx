import { Image, StyleSheet, View, type ImageRequireSource, type ImageURISource } from 'react-native';

import { currentTheme } from '@/config/themes';
import { storage } from '@/device/phone/storage';
import { has, t } from '@/i18n';
import { brandTextColor, FocusedStatusBar, Text, useFrame, usePageStart, useThemeColors } from '@/kit';
import { heightPerWidth } from '@/services/format/imageSize';
import { resetToHome } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { Carousel } from './Carousel';

/** The part of a picture, measured from its bottom, that must stay visible. */
const SUBJECT = 0.74;
/** The height of the caption and the bullets. */
const BELOW_PICTURE = 245;
const CARD_SCALE = 0.85;

function pageText(position: number, name: 'title' | 'subtitle') {
  const key = `Onboarding.screens.${position}.${name}`;
  return has(key) ? t(key) : '';
}

function Page({ picture, position }: { picture: ImageRequireSource | ImageURISource; position: number }) {
  const frame = useFrame();
  const { dark } = useThemeColors();
  const proportion = heightPerWidth(picture);
  const widestUncut = (frame.height - BELOW_PICTURE) / SUBJECT / proportion;
  // In a wide and low window the picture becomes a smaller card, or the top of its subject would be cut off.
  const isCard = widestUncut < frame.width;
  const start = usePageStart();
  const width = isCard ? widestUncut * CARD_SCALE : frame.width;
  const height = width * proportion;
  return (
    <>
      {/* In a low window the picture is cut off at its top, where there is only sky. */}
      <View aria-hidden style={[styles.pictureArea, isCard && styles.card, { width, height }]}>
        <Image source={picture} style={[styles.picture, { width, height }]} />
      </View>
      <View style={styles.caption}>
        <Text
          selectable={false}
          {...(position === 0 && start)}
          role="heading"
          aria-level={1}
          bold
          size={22}
          textAlign="center"
          color={brandTextColor(dark)}
        >
          {pageText(position, 'title')}
        </Text>
        <Text selectable={false} gray size={15} textAlign="center" style={styles.subtitle}>
          {pageText(position, 'subtitle')}
        </Text>
      </View>
    </>
  );
}

export function Onboarding() {
  const dispatch = useAppDispatch();

  async function finish() {
    await storage.set('HAS_ALREADY_OPENED_APP', 'true').catch((error: unknown) => console.info(error));
    dispatch(resetToHome());
  }

  return (
    <>
      <FocusedStatusBar barStyle="dark-content" />
      <Carousel labelDone={t('Onboarding.doneLabel')} skipLabel={t('skip')} onSkip={() => void finish()}>
        {currentTheme.onboardingVectors.map((picture, position) => (
          <Page key={position} picture={picture} position={position} />
        ))}
      </Carousel>
    </>
  );
}

const styles = StyleSheet.create({
  pictureArea: { flexShrink: 1, overflow: 'hidden' },
  card: { alignSelf: 'center', marginTop: 24, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  picture: { position: 'absolute', bottom: 0 },
  caption: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingTop: 16, paddingHorizontal: 32 },
  // Keeps space for three lines on every page, so that all titles are at the same height.
  subtitle: { lineHeight: 22, minHeight: 66 },
});
