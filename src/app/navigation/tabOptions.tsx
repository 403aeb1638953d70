import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Icon } from '@/kit/icons/Icon';
import { VelmoraText } from '@/kit/text/VelmoraText';
import type { ColorSet } from '@/kit/theme/ThemeColors';

import type { TabRow } from './routes';

const BAR_HEIGHT = 58;

export const tabBarOptions = ({ dark, colors }: ColorSet, bottomInset: number): BottomTabNavigationOptions => ({
  headerShown: false,
  tabBarActiveTintColor: colors.linePrimary,
  tabBarInactiveTintColor: dark ? currentTheme.inactive : currentTheme.gray.fiord,
  tabBarLabelPosition: 'below-icon',
  tabBarIconStyle: styles.iconSlot,
  tabBarStyle: [styles.bar, { height: BAR_HEIGHT + bottomInset, backgroundColor: colors.backgroundLight }],
});

export const tabOptions = ({ title, glyph }: TabRow): BottomTabNavigationOptions => ({
  title: t(title),
  tabBarAccessibilityLabel: t(title),
  tabBarIcon: ({ focused, color }) => (
    <View style={[styles.icon, { borderTopColor: focused ? color : 'transparent' }]}>
      <Icon name={glyph} size={24} color={color} />
    </View>
  ),
  tabBarLabel: ({ color }) => (
    <VelmoraText numberOfLines={1} size={11} color={color} style={styles.label}>
      {t(title)}
    </VelmoraText>
  ),
});

const styles = StyleSheet.create({
  bar: { borderTopWidth: 0, boxShadow: '0 -2px 10px rgba(0, 0, 0, 0.08)' },
  // Moves the line above the open tab's icon to the bar's upper edge, over the padding that the library gives each tab.
  iconSlot: { width: 40, height: 36, marginTop: -5 },
  icon: { width: 40, height: 36, borderTopWidth: 2, alignItems: 'center', justifyContent: 'flex-end' },
  label: { lineHeight: 16, marginTop: 1 },
});
