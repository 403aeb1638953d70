import { Component, useEffect, useState, useSyncExternalStore, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { createListeners } from '@/device/listeners';
import { t } from '@/i18n';
import { useTextsRevision } from '@/i18n/revision';
import { ActivityIndicator } from '@/kit/buttons/ActivityIndicator';
import { useThemeColors } from '@/kit/theme/ThemeColors';
import { reportError } from '@/services/analytics';
import { back, type ScreenProps } from '@/services/navigation';
import { useScriptRetry } from '@/services/onDemand';

import type { Screen, ScreenLoader } from './routes';
import { ScreenFailure } from './ScreenFailure';

/** In milliseconds. If the script arrives sooner, no spinner is shown, as it would only flash. */
const PATIENCE = 300;

const loadedScreens = new Map<ScreenLoader, Screen>();
const arrivals = createListeners();

/** Loads a screen's script. A screen that was loaded before its page opens is drawn without a wait. */
export async function loadScreen(load: ScreenLoader) {
  loadedScreens.set(load, await load());
  arrivals.tellAll();
}

// Replaces `React.lazy`, which never tries again after a failed load, and delays even a screen that is already loaded.
function useScreen(load: ScreenLoader) {
  // `useSyncExternalStore` draws the screen at once, so that the screen never misses a press of the back key.
  const Screen = useSyncExternalStore(arrivals.add, () => loadedScreens.get(load));
  const [progress, setProgress] = useState<'waiting' | 'slow' | 'failed'>('waiting');
  const isLoading = !Screen && progress !== 'failed';

  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setProgress('slow'), PATIENCE);
    loadScreen(load)
      .finally(() => clearTimeout(timer))
      .catch(() => setProgress('failed'));
    return () => clearTimeout(timer);
  }, [isLoading, load]);

  return { Screen, progress, tryAgain: useScriptRetry(() => setProgress('waiting')) };
}

const wayBack = () => ({ label: t('back'), onPress: back });

class FailureBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    reportError(error);
  }

  override render() {
    return this.state.hasFailed ? (
      <ScreenFailure glyph="exclamation-mark" text={t('error.default')} actions={[wayBack()]} />
    ) : (
      this.props.children
    );
  }
}

/** Wraps every screen: waits for its script, shows a message if it fails, and redraws it when the texts change. */
export function ScreenWrapper({ load, ...screenProps }: ScreenProps & { load: ScreenLoader }) {
  useTextsRevision();
  const { colors } = useThemeColors();
  const { Screen, progress, tryAgain } = useScreen(load);

  if (Screen) {
    return (
      <FailureBoundary>
        <Screen {...screenProps} />
      </FailureBoundary>
    );
  }
  switch (progress) {
    case 'waiting':
      return null;
    case 'slow':
      return <ActivityIndicator size="large" color={colors.textPrimary} style={StyleSheet.absoluteFill} />;
    case 'failed':
      return (
        <ScreenFailure
          glyph="international"
          text={t('error.noNetwork')}
          actions={[{ label: t('tryAgain'), onPress: tryAgain }, wayBack()]}
        />
      );
  }
}
