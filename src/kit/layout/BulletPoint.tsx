import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { Icon } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';

interface BulletPointProps {
  text?: ReactNode;
  /** Shows `subtext` instead of `text`. Its emphasized part is a link. */
  link?: boolean;
  subtext?: string;
  onPressLink?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  bulletPointStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function BulletPoint(props: BulletPointProps) {
  const { text, link, subtext, onPressLink, containerStyle, bulletPointStyle, textStyle } = props;
  const { colors } = useThemeColors();
  return (
    <View style={[styles.row, containerStyle]}>
      <Icon name="circle" style={[styles.bullet, link && styles.linkBullet, bulletPointStyle]} />
      {link ? (
        <EmphasizedSubText
          text={subtext}
          emphType="link"
          onPressLink={onPressLink}
          style={[styles.text, styles.linkText, { color: colors.textGray }]}
          emphStyle={[styles.linkText, CommonStyles.textLink, { color: colors.textPrimary }]}
        />
      ) : (
        <VelmoraText style={[styles.text, textStyle]}>{text}</VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'flex-start', marginBottom: 5 },
  bullet: { fontSize: 5, color: currentTheme.primaryColor, marginRight: 10, marginTop: 7 },
  linkBullet: { marginTop: 5 },
  text: { flex: 1 },
  linkText: { ...CommonStyles.textBold, fontSize: 10 },
});
