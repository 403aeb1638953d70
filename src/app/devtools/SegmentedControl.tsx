/*
 * Draws a set of values as buttons that act as one radio group. The parent owns the choice: it
 * passes the chosen value in as `selected` and hears of presses through `onSelect`. Nothing is
 * remembered here, so a press changes the picture only when the parent renders again with the new
 * value.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Text, useThemeColors } from '@/kit';

interface SegmentedControlProps<Value> {
  label: string;
  values: readonly Value[];
  /**
   * Undefined, or a string that isn't among `values`, leaves all the segments unchecked.
   */
  selected?: string;
  onSelect: (value: Value) => void;
}

/**
 * Each value is at once React key, caption and result, so `values` must not hold duplicates.
 */
export function SegmentedControl<Value extends string>(props: SegmentedControlProps<Value>) {
  const { label, values, selected, onSelect } = props;
  const { colors } = useThemeColors();
  return (
    <View role="radiogroup" aria-label={label} style={[styles.track, { borderColor: colors.textLightGray }]}>
      {values.map(value => {
        const isChosen = value === selected;
        return (
          <Button
            key={value}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onSelect(value)}
            style={[styles.segment, isChosen && { backgroundColor: colors.textPrimary }]}
          >
            <Text size={11} bold color={isChosen ? colors.background : colors.textPrimary}>
              {value}
            </Text>
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', flexWrap: 'wrap', padding: 3, borderWidth: 1, borderRadius: 14 },
  segment: {
    flexGrow: 1,
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
