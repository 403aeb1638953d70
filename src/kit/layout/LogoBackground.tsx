import { useEffect, useState } from 'react';
import { Animated, Image, Keyboard, StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { FormatService } from '@/services/format';
import { resolveImageDimensions } from '@/services/format/imageSize';

import { Button } from '../buttons/Button';
import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { touchArea } from '../buttons/touchArea';
import { SIZE } from '../sizes';
import { Heading } from '../text/Heading';
import { PageHeading } from '../text/PageHeading';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { useFrame } from '../theme/frame';
import { useReducedMotion } from '../theme/motion';
import { useThemeColors } from '../theme/ThemeColors';

interface LogoBackgroundProps {
  title?: string;
  headsPage?: boolean;
  description?: string;
  infoBtn?: boolean;
  onPressInfoBtn?: () => void;
  /** Needed only if this is narrower than the app's frame. */
  width?: number;
}

/** The sky's share of the picture. The light texts are readable only on the dark landscape below the sky. */
const SKY = 0.56;
/** The sky's smallest share, for a low window. The logo is still visible then. */
const LEAST_SKY = 0.42;

function useKeyboardFade() {
  const [fade] = useState(() => new Animated.Value(1));
  const rests = useReducedMotion();

  useEffect(() => {
    const fadeTo = (toValue: number, duration: number) => () =>
      Animated.timing(fade, { toValue, duration, useNativeDriver: false }).start();
    const hideBand = fadeTo(0, 1);
    const showBand = fadeTo(1, rests ? 1 : 500);
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', hideBand),
      Keyboard.addListener('keyboardDidShow', hideBand),
      Keyboard.addListener('keyboardWillHide', showBand),
      Keyboard.addListener('keyboardDidHide', showBand),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [fade, rests]);

  return fade;
}

function Greeting({ title, headsPage, description, infoBtn, onPressInfoBtn }: LogoBackgroundProps) {
  const Title = headsPage ? PageHeading : Heading;
  return (
    <View style={styles.greeting}>
      {!!title && (
        <Title size={20} textAlign="center" color={currentTheme.lightYellow}>
          {title}
        </Title>
      )}
      {!!description && <EmphasizedSubText text={description} style={styles.description} emphStyle={styles.emphasis} />}
      {!!description && infoBtn && (
        <Button onPress={onPressInfoBtn} activeOpacity={0.7} style={touchArea({ height: 18 })}>
          <VelmoraText bold textAlign="center" color={currentTheme.white} style={CommonStyles.textLink}>
            {t('endGame.readMore')}
          </VelmoraText>
        </Button>
      )}
    </View>
  );
}

/** The top of the welcome, sign-in and registration pages. Its height adapts to the room that the page gives it. */
export function LogoBackground(props: LogoBackgroundProps) {
  const frame = useFrame();
  const width = props.width ?? frame.width;
  const { colors } = useThemeColors();
  const fade = useKeyboardFade();
  const source = FormatService.welcomeBackground();
  const size = resolveImageDimensions(source);
  const height = size.width && size.height ? (width * size.height) / size.width : undefined;

  return (
    <View style={styles.header}>
      {height ? (
        <View aria-hidden style={[styles.sky, { height: height * SKY, minHeight: height * LEAST_SKY }]}>
          <Animated.View style={[StyleSheet.absoluteFill, { opacity: fade, backgroundColor: colors.background }]} />
          <Image source={source} style={[styles.picture, { width, height, bottom: height * (SKY - 1) }]} />
        </View>
      ) : (
        <>
          <Image aria-hidden source={source} resizeMode="cover" style={[styles.picture, styles.cover]} />
          <View style={[styles.sky, { height: width * SKY }]} />
        </>
      )}
      <View style={[styles.land, !!height && { maxHeight: height * (1 - SKY) }]}>
        {/*
          The landscape is stretched to the height that is left, so that its curved lower edge is never cut off. It has a
          layer of its own, since phones leave out the parent's padding when they work out a height in percent.
        */}
        {!!height && (
          <View style={StyleSheet.absoluteFill}>
            <Image aria-hidden source={source} resizeMode="stretch" style={[styles.picture, styles.landscape]} />
          </View>
        )}
        <Greeting {...props} />
        <View style={[styles.foot, { height: platform.os === 'ios' ? 70 : 110 }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  sky: { flexShrink: 1, overflow: 'hidden' },
  picture: { position: 'absolute', start: 0 },
  cover: { top: 0, width: '100%', height: '100%' },
  // Overlaps the sky by one point. Otherwise a seam could show between them.
  land: { flexGrow: 1, flexShrink: 2, marginTop: -1, paddingTop: 12, justifyContent: 'flex-end', overflow: 'hidden' },
  landscape: { bottom: 0, width: '100%', height: `${100 / (1 - SKY)}%` },
  foot: { flexShrink: 1, minHeight: 32 },
  greeting: { gap: 8, paddingHorizontal: SIZE(40) },
  description: { textAlign: 'center', lineHeight: 21, color: currentTheme.white },
  emphasis: { ...CommonStyles.textBold, fontSize: SIZE(15, 'text'), color: currentTheme.white },
});
