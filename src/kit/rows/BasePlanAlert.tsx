/*
 * Draws a framed notice with an exclamation mark, a bold title and, if given, a smaller line below
 * it. It holds no state.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { IconRound } from '../icons/IconRound';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';

interface BasePlanAlertProps {
  title: string;
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The role makes screen readers treat the box as an alert. An empty `subtitle` is left out
 * together with its margin, and `style` comes last, so a caller can override the frame.
 */
export function BasePlanAlert({ title, subtitle, style }: BasePlanAlertProps) {
  return (
    <View role="alert" style={[styles.frame, style]}>
      <IconRound name="exclamation-mark" size={22} bgSize={36} gradient bgColor={currentTheme.gradient.pastelBlue} />
      <View style={CommonStyles.flex}>
        <VelmoraText bold>{title}</VelmoraText>
        {!!subtitle && (
          <VelmoraText size={11} mt={2}>
            {subtitle}
          </VelmoraText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: currentTheme.primaryColor,
  },
});
