/*
 * Draws one line of a settings list, with a separator below unless it is hidden. `toggle` decides
 * which part takes the press: the row itself, which then ends in an arrow or a spinner, or a
 * switch at its end.
 */
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Switch } from '../inputs/Switch';
import { Separator } from '../layout/Separator';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';

/**
 * `toggle` tells the two kinds apart, so TypeScript knows whether `onPress` gets the new value.
 * Only a row without a switch can be loading.
 */
type Action =
  | { toggle?: false; isLoading?: boolean; onPress?: () => void }
  | { toggle: true; value?: boolean; onPress?: (value: boolean) => void };

type ListSelectionProps = Action & { title: string; hideSeparator?: boolean; testID?: string };

/** A row of the settings. It opens something, or holds a switch if `toggle` is set. */
export function ListSelection(props: ListSelectionProps) {
  const { colors } = useThemeColors();
  const isLoading = !props.toggle && props.isLoading;
  // With a switch the row gets no `onPress`, or one tap could count twice. A loading row gets none
  // either, so it cannot be opened again meanwhile.
  return (
    <View>
      <Button
        onPress={props.toggle || isLoading ? undefined : props.onPress}
        aria-busy={isLoading}
        testID={props.testID}
        style={styles.row}
      >
        <VelmoraText bold gray style={CommonStyles.flex}>
          {props.title}
        </VelmoraText>
        {props.toggle ? (
          <Switch aria-label={props.title} value={Boolean(props.value)} onValueChange={props.onPress} />
        ) : isLoading ? (
          <ActivityIndicator />
        ) : (
          <Icon name="arrow-right" size={18} color={colors.textPrimary} />
        )}
      </Button>
      {!props.hideSeparator && <Separator noMargin />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    // Makes rows with an arrow as high as rows with a switch.
    minHeight: 2 * SIZE(36, undefined, 0.8) + 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    borderRadius: 6,
  },
});
