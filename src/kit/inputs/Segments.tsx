import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Button } from '../buttons/Button';
import { fullButtonLook } from '../buttons/fullButtonLooks';
import { TOUCH_TARGET } from '../buttons/touchArea';
import { VelmoraText } from '../text/VelmoraText';
import { readableOn, type Fill } from '../theme/readable';
import { Surface } from '../theme/Surface';
import { useThemeColors } from '../theme/ThemeColors';

interface SegmentsProps<Value> {
  /** Whether screen readers call the segments radio buttons or tabs. */
  role?: 'radio' | 'tab';
  label?: string;
  /** The chosen segment is drawn in its `fill`, or in the main button's colours. */
  choices: readonly { value: Value; text: string; fill?: Fill }[];
  chosen?: Value | null;
  onChoose: (value: Value) => void;
}

/** Two or three choices side by side. */
export function Segments<Value extends string>(props: SegmentsProps<Value>) {
  const { role = 'radio', label, choices, chosen, onChoose } = props;
  const colorSet = useThemeColors();
  const track = fullButtonLook({ lightButtonColors: true }, colorSet);
  // While no segment is chosen, gaps show that there are several.
  const gap = !chosen && { borderStartWidth: 2, borderColor: colorSet.colors.background };

  return (
    <Surface role={role === 'tab' ? 'tablist' : 'radiogroup'} aria-label={label} fill={track.fill} style={styles.track}>
      {choices.map(({ value, text, fill = currentTheme.gradient.pastelBlue }, position) => {
        const isChosen = value === chosen;
        return (
          <View key={value} style={[styles.share, position > 0 && gap]}>
            <Button
              role={role}
              {...(role === 'tab' ? { 'aria-selected': isChosen } : { 'aria-checked': isChosen })}
              onPress={() => onChoose(value)}
              style={styles.segment}
            >
              <Surface fill={isChosen ? fill : undefined} style={styles.face}>
                <VelmoraText
                  bold
                  uppercase
                  size={12}
                  numberOfLines={2}
                  textAlign="center"
                  color={isChosen ? readableOn(fill) : track.labelColor}
                >
                  {text}
                </VelmoraText>
              </Surface>
            </Button>
          </View>
        );
      })}
    </Surface>
  );
}

const borderRadius = TOUCH_TARGET / 2;

const styles = StyleSheet.create({
  track: { flexDirection: 'row', borderRadius },
  share: { flex: 1 },
  segment: { borderRadius },
  face: { height: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 12, borderRadius },
});
