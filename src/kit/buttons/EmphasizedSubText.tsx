import { memo } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { FontService } from '../text/FontService';
import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { onKeys } from './keys';

const MARK = '**';

/** Returns the text without its "**" marks. */
export const withoutEmphasis = (text: string) => text.replaceAll(MARK, '');

export interface EmphasizedSubTextProps extends Omit<VelmoraTextProps, 'children'> {
  text?: string;
  children?: string;
  separator?: string;
  /** Added to the style of the surrounding text. Emphasized parts are bold if it is left out. */
  emphStyle?: StyleProp<TextStyle>;
  emphType?: 'link';
  /** Called for a press on any emphasized part. */
  onPressLink?: () => void;
}

function runStyle(emphStyle: StyleProp<TextStyle>): StyleProp<TextStyle> {
  if (!emphStyle) return CommonStyles.textBold;
  const { fontWeight, fontStyle }: TextStyle = StyleSheet.flatten(emphStyle);
  const ownFace = fontWeight ?? fontStyle;
  return [ownFace && FontService.getStyle(currentTheme.fontFamily, fontWeight, fontStyle === 'italic'), emphStyle];
}

/** Draws a text and emphasizes the parts between two separators. */
export const EmphasizedSubText = memo(function EmphasizedSubText({
  text,
  children,
  separator = MARK,
  emphStyle,
  emphType,
  onPressLink,
  ...rest
}: EmphasizedSubTextProps) {
  const content = text || children;
  if (!content) return null;

  const link = emphType === 'link' &&
    onPressLink && { role: 'link' as const, onPress: () => onPressLink(), ...onKeys({ Enter: onPressLink }) };
  return (
    <VelmoraText {...rest}>
      {content.split(separator).map((run, position) =>
        position % 2 === 0 || !run ? (
          run
        ) : (
          // React Native's own `Text` inherits size and colour from the text around it. `VelmoraText` would reset them.
          <Text key={position} {...link} style={runStyle(emphStyle)}>
            {run}
          </Text>
        ),
      )}
    </VelmoraText>
  );
});
