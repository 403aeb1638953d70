import { use } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import type { Sample } from './cameraSamples';
import { Panel, PanelLook } from './Panel';

/** Lets the tester choose which sample to hold before the preview's camera. */
export function SamplesPanel({ samples, close }: { samples: readonly Sample[]; close: (chosen?: Sample) => void }) {
  const { text: color } = use(PanelLook);
  const text = samples.length > 0 ? undefined : 'The local platform has given no samples.';
  return (
    <Panel title="Samples" text={text} buttons={['Close']} onPress={() => close()} onDismiss={() => close()}>
      <ScrollView style={styles.list}>
        {samples.map(sample => (
          <Pressable key={sample.name} role="button" onPress={() => close(sample)} style={styles.row}>
            <Image aria-hidden source={{ uri: sample.picture }} resizeMode="contain" style={styles.picture} />
            <View style={styles.words}>
              <Text style={[styles.name, { color }]}>{sample.name}</Text>
              <Text style={[styles.does, { color }]}>{sample.does}</Text>
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </Panel>
  );
}

const { fontFamily } = currentTheme;

const styles = StyleSheet.create({
  list: { maxHeight: 380 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  picture: { width: 80, height: 56 },
  words: { flex: 1, gap: 2 },
  name: { fontFamily, fontSize: 14, fontWeight: 'bold' },
  does: { fontFamily, fontSize: 12, lineHeight: 17 },
});
