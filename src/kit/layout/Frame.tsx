import { memo, type PropsWithChildren, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';
import { translator } from '@/i18n';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';

interface FrameProps {
  title?: ReactNode;
  toggleTitle?: string;
  /** Called to fold or unfold the frame. The caller keeps that state, and passes the children that match it. */
  onToggleFolded?: () => void;
  headerTouchableOnly?: boolean;
  isLoading?: boolean;
  isLoadingForToggling?: boolean;
  titleContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const FrameContent = memo(function FrameContent({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.content, style]} />;
});

function ToggleFrameButton({ title }: { title?: string }) {
  const { colors } = useThemeColors();
  return (
    <View style={styles.toggle}>
      {!!title && (
        <VelmoraText size={13} primary>
          {title}
        </VelmoraText>
      )}
      <Icon name="arrow-right" size={14} color={colors.textPrimary} style={translator.rtl() && styles.mirrored} />
    </View>
  );
}

interface BaseFrameProps {
  onFrameTouched?: () => void;
  /** The panel contains a button that does the same, so the keyboard and screen readers skip the panel itself. */
  hasOwnButton?: boolean;
  style?: StyleProp<ViewStyle>;
}

function BaseFrame({ onFrameTouched, hasOwnButton, style, children }: PropsWithChildren<BaseFrameProps>) {
  const { dark, colors } = useThemeColors();
  const backgroundColor = dark ? colors.backgroundLight : currentTheme.frame.backgroundColor;
  const content = () => {
    if (!onFrameTouched) return children;
    if (!hasOwnButton) return <Touchable onPress={onFrameTouched}>{children}</Touchable>;
    return (
      <Pressable accessible={false} tabIndex={-1} onPress={() => onFrameTouched()}>
        {children}
      </Pressable>
    );
  };
  return <View style={[styles.panel, { backgroundColor }, style]}>{content()}</View>;
}

function TitleRow({ title, toggleTitle, onToggleFolded, isLoadingForToggling, titleContainerStyle }: FrameProps) {
  const { dark, colors } = useThemeColors();
  return (
    <Touchable onPress={onToggleFolded}>
      <View style={[styles.titleRow, { borderColor: dark ? colors.textLightGray : '#cccccc' }, titleContainerStyle]}>
        {typeof title === 'string' ? (
          <VelmoraText bold gray style={styles.title}>
            {title}
          </VelmoraText>
        ) : (
          title
        )}
        {isLoadingForToggling ? <ActivityIndicator /> : onToggleFolded && <ToggleFrameButton title={toggleTitle} />}
      </View>
    </Touchable>
  );
}

export function Frame({ headerTouchableOnly, isLoading, style, children, ...titleRow }: PropsWithChildren<FrameProps>) {
  const hasTitle = Boolean(titleRow.title);
  return (
    <BaseFrame
      style={style}
      hasOwnButton={hasTitle}
      onFrameTouched={headerTouchableOnly ? undefined : titleRow.onToggleFolded}
    >
      {hasTitle && <TitleRow {...titleRow} />}
      {isLoading ? <ActivityIndicator style={styles.spinner} /> : children}
    </BaseFrame>
  );
}

Frame.Content = FrameContent;
BaseFrame.Content = FrameContent;

const styles = StyleSheet.create({
  panel: { borderRadius: 3 },
  content: { overflow: 'hidden' },
  titleRow: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingBottom: 5,
    borderBottomWidth: 1,
  },
  title: { flexShrink: 1 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mirrored: { transform: [{ scaleX: -1 }] },
  spinner: { height: 100 },
});
