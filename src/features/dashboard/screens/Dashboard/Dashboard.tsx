import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';

import { RefreshControl, useThemeColors } from '@/kit';
import type { RootState } from '@/services/store';

import { TabBarScene } from '../../components';
import { isLoadedAheadSelector } from '../../state';
import { DashboardCards } from './DashboardCards';
import { DashboardDialogs } from './dialogs/DashboardDialogs';
import { ServerErrorDialog } from './dialogs/ServerErrorDialog';
import { FixedHeader } from './header/FixedHeader';
import { RoundHeader } from './header/RoundHeader';
import { CARD_GAP, dashboardColumn } from './measures';
import { useCheckpointRestore } from './useCheckpointRestore';
import { useLineOnReturn } from './useLineOnReturn';
import { useRefresh } from './useRefresh';

export function Dashboard() {
  const { colors } = useThemeColors();
  const [hasServerError, setHasServerError] = useState(false);
  const store = useStore<RootState>();
  const [wasLoadedAhead] = useState(() => isLoadedAheadSelector(store.getState()));
  const refresh = useRefresh({ wasLoadedAhead, onServerError: () => setHasServerError(true) });
  // A ref, as nothing has to be drawn again when this is measured.
  const lineTop = useRef(Infinity);
  const [isLineScrolledAway, setLineScrolledAway] = useState(false);
  useCheckpointRestore();
  useLineOnReturn();

  return (
    <View style={styles.fill}>
      <SafeAreaView edges={['top']} style={{ backgroundColor: colors.header }} />
      <TabBarScene>
        <FixedHeader visible={isLineScrolledAway} />
        <ScrollView
          refreshControl={<RefreshControl {...refresh} />}
          onScroll={({ nativeEvent }) => setLineScrolledAway(nativeEvent.contentOffset.y >= lineTop.current)}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          style={styles.fill}
          contentContainerStyle={styles.content}
        >
          <RoundHeader onLineLayout={({ nativeEvent }) => (lineTop.current = Math.round(nativeEvent.layout.y))} />
          <View style={styles.cards}>
            <DashboardCards />
          </View>
        </ScrollView>
      </TabBarScene>
      <DashboardDialogs wasLoadedAhead={wasLoadedAhead} />
      <ServerErrorDialog opened={hasServerError} onClose={() => setHasServerError(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  cards: { ...dashboardColumn, gap: CARD_GAP, paddingVertical: CARD_GAP },
});
