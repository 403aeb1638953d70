import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { HeaderHeightContext } from '@react-navigation/elements';
import { use, type PropsWithChildren } from 'react';
import { Image, Keyboard, StyleSheet, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaView } from 'react-native-safe-area-context';

import { platform } from '@/config/platform';

import { TapArea } from '../modals/Backdrop';
import { useThemeColors } from '../theme/ThemeColors';
import { BelowHeaderContext } from './BelowHeaderContext';
import { PageTopContext } from './PageTopContext';

interface GradientPageProps {
  /** Leaves no room at the top for a header that lies over the page. */
  noNavBar?: boolean;
  headerHeight?: number;
  backgroundImage?: ImageSourcePropType;
  dismissKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The frame of a screen. It leaves room for the system's bars, unless a header or a tab bar already does. */
export function GradientPage(props: PropsWithChildren<GradientPageProps>) {
  const { noNavBar, headerHeight, backgroundImage, dismissKeyboard, style, children } = props;
  const { colors } = useThemeColors();
  const isBelowHeader = use(BelowHeaderContext);
  const pageTop = isBelowHeader ? use(HeaderHeightContext) : use(SafeAreaInsetsContext)?.top;
  const roomAbove = use(PageTopContext);
  const isAboveTabs = use(BottomTabBarHeightContext) !== undefined;
  const paddingTop = noNavBar || isBelowHeader ? 0 : headerHeight || (platform.os === 'ios' ? 44 : 56);

  return (
    <SafeAreaView
      edges={isAboveTabs ? ['left', 'right'] : ['left', 'right', 'bottom']}
      style={[styles.fill, { backgroundColor: colors.background }]}
    >
      {/* Phones draw the app behind the status bar, so the page must draw the bar's background. */}
      {!isBelowHeader && <SafeAreaView edges={['top']} style={{ backgroundColor: colors.header }} />}
      <TapArea
        // In a browser, a click beside a field already takes the focus from it.
        onPress={dismissKeyboard && !platform.isBrowser ? Keyboard.dismiss : undefined}
        style={[styles.fill, { paddingTop }, style]}
      >
        {backgroundImage && <Image aria-hidden source={backgroundImage} resizeMode="stretch" style={styles.picture} />}
        <PageTopContext value={roomAbove + (pageTop ?? 0)}>{children}</PageTopContext>
      </TapArea>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
});
