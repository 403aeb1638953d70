import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator, useThemeColors } from '@/kit';

import { MessageBackdrop } from './MessageBackdrop';

type LoadProps = PropsWithChildren<{
  fetchData?: () => void;
  isFailure?: boolean;
  isFetching?: boolean;
  /** True during a pull to refresh, which keeps the content on screen. */
  isRefreshing?: boolean;
}>;

/** Shows the content. Shows a spinner while it loads, and a message if the load has failed. */
function DefensiveView({ children, fetchData, isFailure, isFetching, isRefreshing }: LoadProps) {
  if (isRefreshing) return children;
  if (isFetching) return <ActivityIndicator style={styles.fill} />;
  return isFailure ? <MessageBackdrop fetchData={fetchData} /> : children;
}

/** The outer frame of a tab's page. */
export function TabBarScene(props: LoadProps) {
  const { colors } = useThemeColors();
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <DefensiveView {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, justifyContent: 'center' } });
