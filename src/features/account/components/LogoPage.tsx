import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import {
  EmphasizedSubText,
  KeyboardAwareScroll,
  LogoBackground,
  pageColumn,
  PageHeading,
  Surface,
  useFrame,
} from '@/kit';
import { useToastRoom } from '@/kit/modals/BelowToast';

import { FormFooter } from './FormFooter';

/** In a browser, the sides of a narrow picture fade into the page. */
const softEdges: object = platform.isBrowser
  ? { maskImage: 'linear-gradient(to right, transparent, black 15%, black 85%, transparent)' }
  : {};

interface LogoPageProps {
  title: string;
  description?: string;
  /**
   * The height that the children need. The picture takes the rest, so that the page fits without scrolling where
   * possible.
   */
  contentHeight: number;
  /** For a form that doesn't fit above the keyboard: its buttons, which stay visible. */
  footer?: ReactNode;
}

/** Heights as multiples of the picture's width: the whole picture, and the least part of its sky. */
const WHOLE_PICTURE = 1572 / 1125;
const LEAST_SKY = 0.59;

const COLUMN = pageColumn.maxWidth;
const MARGIN = pageColumn.paddingHorizontal;
/** The height of the language picker, which may be below the window's edge. */
const LAST_ROW = 56;
/** The height of two fields or buttons. If the picture left them less, as on a zoomed page, it isn't drawn. */
const FIRST_CONTROLS = 210;
const GREETING_HEIGHT = { title: 76, description: 54 };

/** The page for the welcome, the sign-in and the registration: the brand's picture with the controls below it. */
export function LogoPage({ title, description, contentHeight, footer, children }: PropsWithChildren<LogoPageProps>) {
  const frame = useFrame();
  const insets = useSafeAreaInsets();
  const toastRoom = useToastRoom();

  // Measured by the window and not by the drawn content, so that a new message doesn't move the fields above it. A
  // toast takes its room from the picture too.
  const room = frame.height - toastRoom - insets.top - insets.bottom - contentHeight;
  const greetingHeight = GREETING_HEIGHT.title + (description ? GREETING_HEIGHT.description : 0);
  const leastHeightAt = (width: number) => width * LEAST_SKY + greetingHeight;
  // In a window that is wide and low, a picture from edge to edge would push the controls out of sight.
  const isNarrowed = frame.width > COLUMN && leastHeightAt(frame.width) > room + LAST_ROW;
  const width = isNarrowed ? COLUMN - 2 * MARGIN : frame.width;
  const height = Math.max(leastHeightAt(width), Math.min(room, width * WHOLE_PICTURE));
  const showsPicture = frame.height - leastHeightAt(width) >= FIRST_CONTROLS;

  return (
    <View style={[styles.fill, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <KeyboardAwareScroll showsEnd={!footer} footer={footer && <FormFooter>{footer}</FormFooter>}>
        {showsPicture ? (
          <View style={[styles.picture, isNarrowed && softEdges, { width, height }]}>
            <LogoBackground headsPage title={title} description={description} width={width} />
          </View>
        ) : (
          <Surface fill={currentTheme.gradient.ombrelBlue} style={styles.band}>
            <PageHeading size={20} textAlign="center" color={currentTheme.lightYellow}>
              {title}
            </PageHeading>
            {!!description && <EmphasizedSubText text={description} style={styles.description} />}
          </Surface>
        )}
        <View style={styles.column}>{children}</View>
      </KeyboardAwareScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { alignSelf: 'center' },
  band: { gap: 8, paddingVertical: 20, paddingHorizontal: 40 },
  description: { textAlign: 'center', color: currentTheme.white },
  column: { ...pageColumn, flexGrow: 1, paddingTop: 20, paddingBottom: 12 },
});
