import { memo, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { VelmoraText } from '../text/VelmoraText';
import { readableOn } from '../theme/readable';
import { Frame } from './Frame';

interface WarningFrameProps {
  text: string;
  Button?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const WarningFrame = memo(function WarningFrame({ text, Button, style }: WarningFrameProps) {
  return (
    <Frame style={[styles.frame, style]}>
      <VelmoraText size={16} textAlign="center" mb={12} color={readableOn(currentTheme.errorColor)}>
        {text}
      </VelmoraText>
      {Button}
    </Frame>
  );
});

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    paddingTop: 16,
    paddingBottom: 20,
    paddingHorizontal: 16,
    backgroundColor: currentTheme.errorColor,
  },
});
