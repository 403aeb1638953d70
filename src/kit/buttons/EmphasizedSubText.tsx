import { memo } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { FontService } from '../text/FontService';
import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { onKeys } from './keys';

const MARK = '**';

/** A text as a screen reader should get it. */
export const withoutEmphasis = (text: string) => text.replaceAll(MARK, '');

export interface EmphasizedSubTextProps extends Omit<VelmoraTextProps, 'children'> {
  text?: string;
  children?: string;
  separator?: string;
  /** Laid over the look of the surrounding text. Without it the runs are bold. */
  emphStyle?: StyleProp<TextStyle>;
  emphType?: 'link';
  /** One handler for every run. */
  onPressLink?: () => void;
}

function runStyle(emphStyle: StyleProp<TextStyle>): StyleProp<TextStyle> {
  if (!emphStyle) return CommonStyles.textBold;
  const { fontWeight, fontStyle }: TextStyle = StyleSheet.flatten(emphStyle);
  const ownFace = fontWeight ?? fontStyle;
  return [ownFace && FontService.getStyle(currentTheme.fontFamily, fontWeight, fontStyle === 'italic'), emphStyle];
}

/** A text whose runs between two separators stand out. */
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
          // The toolkit's own text takes size and colour from the one around it.
          <Text key={position} {...link} style={runStyle(emphStyle)}>
            {run}
          </Text>
        ),
      )}
    </VelmoraText>
  );
});
