import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FocusedStatusBar, KeyboardAwareScroll, LogoBackground, useFrame, useThemeColors } from '@/kit';

interface LogoPageProps {
  title: string;
  description?: string;
  /** What the children need. The picture takes the rest, so that all fits without scrolling where it can. */
  contentHeight: number;
}

/** Heights of the picture, in widths of the frame. */
const WHOLE_PICTURE = 1572 / 1125;
const LEAST_SKY = 0.59;

const GREETING_HEIGHT = { title: 76, description: 54 };

/** The page of the welcome, the sign-in and the registration: the brand's picture, and the controls below it. */
export function LogoPage({ title, description, contentHeight, children }: PropsWithChildren<LogoPageProps>) {
  const { dark } = useThemeColors();
  const { width, height } = useFrame();
  const insets = useSafeAreaInsets();

  // By the window and not by the content: a message that appears must not move the fields above it.
  const room = height - insets.top - insets.bottom - contentHeight;
  const least = width * LEAST_SKY + GREETING_HEIGHT.title + (description ? GREETING_HEIGHT.description : 0);
  const pictureHeight = Math.max(least, Math.min(room, width * WHOLE_PICTURE));

  return (
    <View style={[styles.fill, { paddingTop: insets.top }]}>
      <FocusedStatusBar barStyle={dark ? 'light-content' : 'dark-content'} />
      <KeyboardAwareScroll showsEnd>
        <View style={{ height: pictureHeight }}>
          <LogoBackground title={title} description={description} />
        </View>
        <View style={[styles.column, { paddingBottom: 12 + insets.bottom }]}>{children}</View>
      </KeyboardAwareScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { flexGrow: 1, alignSelf: 'center', width: '100%', maxWidth: 480, paddingTop: 20, paddingHorizontal: 24 },
});
