import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { CS, EmphasizedSubText } from '@/kit';

interface NoteBoxProps {
  text: string;
  bold?: boolean;
  /** Shows the emphasised words in capitals. */
  loud?: boolean;
}

/** A framed note about an offer. */
export const NoteBox = ({ text, bold, loud }: NoteBoxProps) => (
  <View style={styles.box}>
    <EmphasizedSubText gray bold={bold} textAlign="center" text={text} emphStyle={loud ? loudEmphasis : undefined} />
  </View>
);

export const loudEmphasis = [CS.textBold, CS.textUppercase];

const styles = StyleSheet.create({
  box: { padding: 12, borderWidth: 1, borderRadius: 12, borderColor: currentTheme.primaryColor },
});
