/*
 * Joins the developers' tools and the component gallery in one scrolling page. The tools change
 * the configuration and then call `redraw`, which renders this page again with the new values.
 * `Gallery` is memoized and takes no props, so these redraws pass it by.
 */
import { useReducer } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { GradientPage, PageHeading } from '@/kit';

import { CheatCodes } from './CheatCodes';
import { EnvironmentTools } from './EnvironmentTools';
import { Gallery } from './gallery/Gallery';

/** The developers' page. Its changes to the configuration last until the app ends. */
export function StyleGuide() {
  // React doesn't notice changes to `AppConfig`, so each change calls this.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // `areCheatCodesEnabled` is read anew on each render, so the panel disappears when the cheat
  // codes switch themselves off and call `redraw`.
  return (
    <GradientPage>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.tools}>
          <PageHeading size={26} gray>
            Style guide
          </PageHeading>
          {AppConfig.areCheatCodesEnabled && <CheatCodes style={styles.cheatCodes} onForceUpdate={redraw} />}
          <EnvironmentTools onChange={redraw} />
        </View>
        <Gallery />
      </ScrollView>
    </GradientPage>
  );
}

/**
 * The panel's black is read once, when the module loads, and is the same in light and dark mode.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  tools: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  cheatCodes: { padding: 12, borderRadius: 14, backgroundColor: currentTheme.black },
});
