import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { navigationRef } from '@/services/navigation';

import { registeredRows, routeTable, type StackTable } from './routes';

function RouteLinks({ parent, table }: { parent?: string; table: StackTable }) {
  const open = (name: string) =>
    parent
      ? navigationRef.navigate(parent, { screen: name, initial: parent !== 'connected' })
      : navigationRef.navigate(name);
  return (
    <View role="group" aria-label={parent ?? 'root'} style={styles.links}>
      <Text style={styles.heading}>{parent ?? 'root'}</Text>
      {registeredRows(table.routes).map(([name]) => (
        <Pressable key={name} role="link" onPress={() => open(name)} style={styles.link}>
          <Text style={styles.linkText}>{name}</Text>
        </Pressable>
      ))}
    </View>
  );
}

export function SplashPage() {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.name}>Zorbik</Text>
      {AppConfig.env !== 'prod' && (
        <>
          <RouteLinks table={routeTable} />
          {registeredRows(routeTable.routes).map(
            ([name, { navigator }]) =>
              navigator?.kind === 'stack' && <RouteLinks key={name} parent={name} table={navigator} />,
          )}
        </>
      )}
    </ScrollView>
  );
}

const text = { fontFamily: currentTheme.fontFamily, color: currentTheme.gray.dark };

const styles = StyleSheet.create({
  page: { backgroundColor: currentTheme.primaryColor },
  content: { flexGrow: 1, justifyContent: 'center', gap: 24, padding: 20, paddingTop: 64 },
  name: { ...text, fontSize: 40, fontWeight: 'bold', textAlign: 'center' },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  heading: { ...text, width: '100%', fontWeight: 'bold' },
  link: { padding: 12, borderRadius: 12, backgroundColor: currentTheme.white },
  linkText: { ...text, fontSize: 12 },
});
