import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType, ReactNode } from 'react';
import { LogBox } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTextsRevision } from '@/i18n/revision';
import { BelowHeaderContext } from '@/kit/layout/BelowHeaderContext';
import { useThemeColors } from '@/kit/theme/ThemeColors';
import type { ScreenProps } from '@/services/navigation';

import { PageFrame } from './PageFrame';
import { registeredRows, type NavigatorTable, type StackRow, type StackTable, type TabTable } from './routes';
import { headerTakesRoom, screenOptions } from './screenOptions';
import { ScreenWrapper } from './ScreenWrapper';
import { tabBarOptions, tabOptions } from './tabOptions';

// A tab and its only page have the same name on purpose: links and analytics events use it for both.
LogBox.ignoreLogs(['Found screens with the same name nested inside one another']);

function componentOf(row: StackRow, look: StackTable['look']): ComponentType<ScreenProps> {
  if (row.navigator) return createNavigator(row.navigator);
  if (row.readyScreen) return row.readyScreen;
  const { screen } = row;
  return props => (
    <BelowHeaderContext value={headerTakesRoom(row, look)}>
      <ScreenWrapper load={screen} {...props} />
    </BelowHeaderContext>
  );
}

function createStack(table: StackTable) {
  const Stack = createStackNavigator<Record<string, ScreenProps['route']['params']>>();
  const rows = registeredRows(table.routes).map(([name, row]) => ({
    name,
    row,
    component: componentOf(row, table.look),
  }));

  return function StackNavigator() {
    useTextsRevision();
    const theme = useThemeColors();
    return (
      <Stack.Navigator initialRouteName={table.initial}>
        {rows.map(({ name, row, component }) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            layout={({ children }) => <PageFrame row={row}>{children}</PageFrame>}
            options={() => screenOptions(row, table.look, theme)}
          />
        ))}
      </Stack.Navigator>
    );
  };
}

function createTabs(table: TabTable) {
  const Tabs = createBottomTabNavigator();
  const rows = registeredRows(table.routes).map(([name, row]) => ({
    name,
    row,
    component: createStack(row.navigator),
  }));

  return function TabNavigator() {
    useTextsRevision();
    const theme = useThemeColors();
    const insets = useSafeAreaInsets();
    return (
      <Tabs.Navigator initialRouteName={table.initial} screenOptions={tabBarOptions(theme, insets.bottom)}>
        {rows.map(({ name, row, component }) => (
          <Tabs.Screen key={name} name={name} component={component} options={tabOptions(row)} />
        ))}
      </Tabs.Navigator>
    );
  };
}

export function createNavigator(table: NavigatorTable): () => ReactNode {
  return table.kind === 'stack' ? createStack(table) : createTabs(table);
}
