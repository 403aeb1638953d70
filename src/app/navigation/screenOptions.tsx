import type { StackNavigationOptions } from '@react-navigation/stack';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { PageHeading } from '@/kit/text/PageHeading';
import type { ColorSet } from '@/kit/theme/ThemeColors';

import { ButtonBack } from './ButtonBack';
import type { HeaderKind, StackRow, StackTable } from './routes';

function surfaceOptions(kind: HeaderKind, { dark, colors }: ColorSet): StackNavigationOptions {
  if (kind === 'overContent') return { headerTransparent: true };
  if (kind === 'gradient' && !dark) {
    return {
      headerBackground: () => (
        <LinearGradient
          colors={currentTheme.gradient.pastelBlue}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      ),
    };
  }
  const backgroundColor = kind === 'brand' && !dark ? currentTheme.headerBackgroundColor : colors.header;
  return { headerStyle: { backgroundColor } };
}

function kindOf({ header }: StackRow, look: StackTable['look']): HeaderKind {
  if (header !== 'standard') return header;
  return look === 'signedIn' ? 'brand' : 'overContent';
}

export const headerTakesRoom = (row: StackRow, look: StackTable['look']) =>
  !['overContent', 'none'].includes(kindOf(row, look));

/** Returns the navigation library's options for one row of a stack. */
export function screenOptions(row: StackRow, look: StackTable['look'], theme: ColorSet): StackNavigationOptions {
  // White text isn't readable on the brand's light blue.
  const tint = row.whiteHeader ? currentTheme.white : theme.colors.textGray;
  return {
    ...surfaceOptions(kindOf(row, look), theme),
    title: row.title ? t(row.title) : '',
    animation: look === 'signedOut' ? undefined : 'none',
    // Without `flex: 1`, a browser would scroll the whole document, with the header, and not only the page.
    cardStyle: { flex: 1, backgroundColor: theme.colors.background },
    ...(row.noSwipe && { gestureEnabled: false }),
    // Only the splash is such a screen. The first page is drawn behind it, and is visible at once when the splash goes.
    ...(row.readyScreen && { animation: 'none', detachPreviousScreen: false }),
    headerShown: row.header !== 'none',
    headerMode: 'screen',
    headerShadowVisible: false,
    headerTintColor: tint,
    headerTitleAlign: 'center',
    headerTitleContainerStyle: styles.titleContainer,
    headerTitle: ({ children }) =>
      children ? (
        <PageHeading numberOfLines={2} size={17} color={tint} textAlign="center">
          {children}
        </PageHeading>
      ) : null,
    headerLeft: () => (row.noBack ? null : <ButtonBack color={row.blackBack ? theme.colors.text : tint} />),
  };
}

const styles = StyleSheet.create({
  titleContainer: { maxWidth: '72%', marginHorizontal: 0 },
});
