import type { StackNavigationOptions } from '@react-navigation/stack';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { PageHeading } from '@/kit/text/PageHeading';
import type { ColorSet } from '@/kit/theme/ThemeColors';
import type { ScreenProps } from '@/services/navigation';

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

type PageTree = ReturnType<ScreenProps['navigation']['getState']>['routes'][number]['state'];

/**
 * On an iPhone a swipe that a page doesn't take moves the card around its stack, with all its pages and what was entered
 * on them. So that card takes one only for a page that stands alone in the stack, and may be swiped away itself.
 */
function isHeldFast({ noSwipe, navigator }: StackRow, pages: PageTree) {
  if (noSwipe || navigator?.kind !== 'stack') return noSwipe;
  const first = navigator.routes[pages?.routes[0]?.name ?? navigator.initial];
  return navigator.look !== 'signedOut' || Boolean(pages?.index || first?.noBack || first?.noSwipe);
}

/** What the navigation library needs to know about one row of a stack. */
export function screenOptions(
  row: StackRow,
  look: StackTable['look'],
  theme: ColorSet,
  pages?: PageTree,
): StackNavigationOptions {
  // The brand's light blue carries no white text.
  const tint = row.whiteHeader ? currentTheme.white : theme.colors.textGray;
  return {
    ...surfaceOptions(kindOf(row, look), theme),
    title: row.title ? t(row.title) : '',
    animation: look === 'signedOut' ? undefined : 'none',
    // Without a height of its own a page in a browser would scroll the whole document, header and all.
    cardStyle: { flex: 1, backgroundColor: theme.colors.background },
    ...(isHeldFast(row, pages) && { gestureEnabled: false }),
    // The splash: behind it the first page is drawn, which stands at once when it goes.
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
