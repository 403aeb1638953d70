/*
 * Draws the band in which a user sees the current line and can ask for another. `PhonePicker`
 * decides whether there is a band and makes it pressable, while `PhoneLine` draws its content. The
 * choice itself is left to `onPress`.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Button, Icon, readableOn, Text } from '@/kit';

interface PhoneLineProps {
  alias?: string;
  number: string;
}

interface PhonePickerProps extends PhoneLineProps {
  hasVisibleSubscriptions: boolean;
  onPress: () => void;
}

/**
 * Falls back with `||` rather than `??`, so an empty alias shows the number too.
 */
function PhoneLine({ alias, number }: PhoneLineProps) {
  // Computed against the same background that `styles.band` uses; change both together, or the
  // text may become unreadable.
  const color = readableOn(currentTheme.headerBackgroundColor);
  return (
    <View style={styles.line}>
      <Text size={20} color={color} style={styles.name}>
        {alias || number}
      </Text>
      <Icon name="arrow-down" size={14} color={color} />
    </View>
  );
}

/** The band under a header that names the current line. A press opens the choice of another line. */
export function PhonePicker({ hasVisibleSubscriptions, onPress, ...line }: PhonePickerProps) {
  // Returning null drops the whole band, so no empty coloured strip remains.
  if (!hasVisibleSubscriptions) return null;
  return (
    <View style={styles.band}>
      <Button testID="phonePickerButton" onPress={onPress}>
        <PhoneLine {...line} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingBottom: 10, backgroundColor: currentTheme.headerBackgroundColor },
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  name: { fontWeight: '300' },
});
