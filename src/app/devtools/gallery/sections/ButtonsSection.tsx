/*
 * Shows the kit's buttons and links in their colours, sizes and states. The variants of
 * `FullButton` come from a table that one loop turns into specimens, while the other components
 * are written out one by one. Presses lead to `doNothing`, except on `ThemeSwitcher`, which gets
 * no handler and is left to its own behaviour.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import {
  ActivityIndicator,
  ClearButton,
  CS,
  EmphasizedSubText,
  FullButton,
  GradientButton,
  Link,
  SecondaryFullButton,
  Text,
  ThemeSwitcher,
  Touchable,
  useThemeColors,
  ValidationButton,
  type FullButtonProps,
} from '@/kit';

import { doNothing, Specimen } from '../Specimen';

/**
 * Maps a specimen's legend to the props of its buttons, so a new variant needs only an entry here.
 * `text` is also the button's React key and must be unique within its list, though not across
 * lists. The type lets a misspelt prop fail at compile time.
 */
const fullButtons: Record<string, FullButtonProps[]> = {
  'FullButton, colours': [
    { text: 'Base' },
    { text: 'Yellow', yellowButtonColors: true },
    { text: 'Gradient', gradient: true },
    { text: 'Deep', gradient: true, ombrelBlueButtonColors: true },
    { text: 'Bright blue', brightBlueButtonColors: true },
    { text: 'Secondary', secondaryButtonColors: true },
    { text: 'Light', lightButtonColors: true },
    { text: 'Neutral', neutralColors: true },
    { text: 'Inactive', inactiveColors: true },
    { text: 'Custom', customColors: currentTheme.errorColor },
    { text: 'Upper', uppercase: true, semiRounded: true },
  ],
  'FullButton, states and glyphs': [
    { text: 'Disabled', disabled: true },
    { text: 'Loading', isLoading: true },
    { text: 'Top up', iconSource: 'topup' },
    { text: 'Next', iconRightSource: 'arrow-right', brightBlueButtonColors: true },
  ],
  'FullButton, sizes': [
    { text: 'Medium', medium: true },
    { text: 'Small text', medium: true, smallText: true, yellowButtonColors: true },
    { text: 'Small', small: true, secondaryButtonColors: true },
    { text: 'Extra small', extraSmall: true },
  ],
};

/**
 * In the loop, `onPress` and `marginStyle` follow the spread, so they win over the same props in a
 * table entry. In the samples of `Link` and `EmphasizedSubText`, double asterisks enclose the
 * words to emphasize; the last sample also turns these words into a link with a handler of its
 * own.
 */
export function ButtonsSection() {
  // The last link, the pressed `Touchable` and the large spinner take their colours from here and
  // change with the gallery's mode. The table's `errorColor`, by contrast, is read once, when the
  // module loads.
  const { colors } = useThemeColors();
  return (
    <>
      {Object.entries(fullButtons).map(([legend, buttons]) => (
        <Specimen key={legend} legend={legend} row>
          {buttons.map(button => (
            <FullButton key={button.text} {...button} onPress={doNothing} marginStyle={styles.half} />
          ))}
        </Specimen>
      ))}
      <Specimen legend="FullButton, white on a coloured page">
        <View style={styles.coloured}>
          <FullButton text="White" whiteButtonColors onPress={doNothing} />
        </View>
      </Specimen>
      <Specimen legend="SecondaryFullButton and ValidationButton">
        <SecondaryFullButton text="Maybe later" onPress={doNothing} />
        <ValidationButton text="Continue" onPress={doNothing} style={styles.flush} />
        <ValidationButton text="Not yet" disabled onPress={doNothing} style={styles.flush} />
        <ValidationButton text="Sending" loading onPress={doNothing} style={styles.flush} />
      </Specimen>
      <Specimen legend="GradientButton" row>
        <GradientButton text="Primary" onPress={doNothing} style={styles.half} />
        <GradientButton text="Success" buttonType="SUCCESS" onPress={doNothing} style={styles.half} />
        <GradientButton text="Default" buttonType="DEFAULT" onPress={doNothing} style={styles.half} />
        <GradientButton text="Off" disabled onPress={doNothing} style={styles.half} />
        <GradientButton text="Busy" loading onPress={doNothing} style={styles.half} />
      </Specimen>
      <Specimen legend="ClearButton" row>
        <ClearButton text="Clear" onPress={doNothing} style={CS.flex} />
        <ClearButton text="Off" disabled onPress={doNothing} style={CS.flex} />
        <ClearButton text="Busy" loading onPress={doNothing} style={CS.flex} />
      </Specimen>
      <Specimen legend="ThemeSwitcher">
        <ThemeSwitcher />
      </Specimen>
      <Specimen legend="Link and EmphasizedSubText">
        <Link text="Forgot your password?" onPress={doNothing} />
        <Link text="Check out our **FAQs**" emphasizeSubText onPress={doNothing} />
        <EmphasizedSubText text="You have **12 GB** left until **Friday**." />
        <EmphasizedSubText
          text="I agree to the **terms of use**."
          emphType="link"
          emphStyle={[CS.textLink, { color: colors.textPrimary }]}
          onPressLink={doNothing}
        />
      </Specimen>
      <Specimen legend="Touchable and ActivityIndicator" row>
        <Touchable onPress={doNothing} borderRadius={10} underlayColor={colors.textLightGray} style={CS.p15}>
          <Text>Press and hold</Text>
        </Touchable>
        <ActivityIndicator />
        <ActivityIndicator size="large" color={colors.textPrimary} />
      </Specimen>
    </>
  );
}

/**
 * `half` puts two buttons on a line: two take 80% of the width, and a third would need 120%, so it
 * wraps. `flexGrow` then shares out what is left, so the eleven colours make five pairs and one
 * button that fills its line. `flush` sets the side and bottom padding to zero, leaving the
 * distances to the specimen's gap. `coloured` is the backdrop from which the white button stands
 * out.
 */
const styles = StyleSheet.create({
  half: { flexBasis: '40%', flexGrow: 1 },
  flush: { paddingHorizontal: 0, paddingBottom: 0 },
  coloured: { padding: 15, borderRadius: 10, backgroundColor: currentTheme.primaryColor },
});
