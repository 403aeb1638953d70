import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { Button, type PressInputs } from './Button';
import { EmphasizedSubText, withoutEmphasis } from './EmphasizedSubText';
import { TOUCH_TARGET } from './touchArea';

interface LinkProps extends PressInputs {
  text: string;
  /** Underlines the words between "**" marks. */
  emphasizeSubText?: boolean;
  style?: StyleProp<TextStyle>;
  emphStyle?: StyleProp<TextStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

export function Link({ text, emphasizeSubText, style, emphStyle, contentContainerStyle, ...press }: LinkProps) {
  const takesPresses = Boolean(press.onPress ?? press.onLongPress);
  return (
    <Button
      role={takesPresses ? 'link' : undefined}
      {...press}
      style={[takesPresses && styles.target, contentContainerStyle]}
    >
      {emphasizeSubText ? (
        <EmphasizedSubText text={text} style={[styles.text, style]} emphStyle={[CommonStyles.textLink, emphStyle]} />
      ) : (
        <VelmoraText gray style={[styles.text, style]}>
          {withoutEmphasis(text)}
        </VelmoraText>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  target: { minHeight: TOUCH_TARGET, justifyContent: 'center', borderRadius: 6 },
  text: { fontSize: SIZE(18), textAlign: 'center' },
});
