import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { CS, FullButton, Link, LiveRegion, PageHeading, SIZE, Text } from '@/kit';

import type { Slide } from './slides';

interface CallOutProps {
  slide: Slide;
  /** The width of the whole slide. */
  width: number;
  onPrevious: () => void;
  onNext: () => void;
  onSkip: () => void;
}

const TEXT_WIDTH = 200;
const WIDE_TEXT_MARGINS = 80;
const { white, black } = currentTheme;

export function CallOut({ slide, width, onPrevious, onNext, onSkip }: CallOutProps) {
  const { texts, side, textWidth = TEXT_WIDTH } = slide;
  const textAlign = side === 'centre' ? 'center' : undefined;
  const [title, subtitle] = [t(`${texts}.title`), t(`${texts}.subtitle`)];
  return (
    <View style={[styles.callOut, side && styles[side]]}>
      <LiveRegion
        says={`${title}. ${subtitle}`}
        style={{ width: textWidth === 'wide' ? width - WIDE_TEXT_MARGINS : textWidth }}
      >
        {!!slide.number && (
          <Text bold size={12} mb={4} color={white}>
            {slide.number}
          </Text>
        )}
        <PageHeading size={16} mb={4} color={white} textAlign={textAlign}>
          {title}
        </PageHeading>
        <Text size={12} color={white} textAlign={textAlign} style={styles.subtitle}>
          {subtitle}
        </Text>
      </LiveRegion>
      <View style={styles.buttons}>
        {slide.hasPrevious && (
          <FullButton
            small
            uppercase
            text={t('AppTour.previous')}
            onPress={onPrevious}
            style={[styles.button, styles.outlined]}
            buttonTextStyle={{ color: white }}
          />
        )}
        <FullButton
          small
          uppercase
          text={t(slide.nextText)}
          onPress={onNext}
          customColors={white}
          customTextColors={black}
          style={styles.button}
        />
      </View>
      {!slide.hideSkipTour && (
        <Link
          role="button"
          text={t('AppTour.skip')}
          onPress={onSkip}
          style={styles.skip}
          contentContainerStyle={[styles.skipTarget, side === 'right' && styles.awayFromBrightTab]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  callOut: { alignSelf: 'flex-start', alignItems: 'flex-start', marginHorizontal: 4, paddingHorizontal: SIZE(18) },
  centre: { alignSelf: 'center', alignItems: 'center' },
  right: { alignSelf: 'flex-end', marginHorizontal: 0 },
  subtitle: { lineHeight: SIZE(18, 'text') },
  buttons: { flexDirection: 'row', gap: 10, marginTop: SIZE(14) },
  button: { minWidth: 88 },
  outlined: { backgroundColor: 'transparent', borderWidth: 1, borderColor: white },
  skip: { ...CS.textBold, ...CS.textUppercase, fontSize: SIZE(12, 'text'), color: white },
  // Keeps the link away from the touch areas of the buttons.
  skipTarget: { marginTop: 7 },
  // In a low window the link overlaps the tab bar, where white text can't be read on the bright tab.
  awayFromBrightTab: { alignSelf: 'flex-end' },
});
