import { Component, useEffect, useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { useTextsRevision } from '@/i18n/revision';
import { useThemeColors } from '@/kit/theme/ThemeColors';
import { reportError } from '@/services/analytics';
import { back, type ScreenProps } from '@/services/navigation';

import type { Screen, ScreenLoader } from './routes';
import { ScreenFailure } from './ScreenFailure';

/** A script that comes sooner needs no spinner: it would only flash. */
const PATIENCE = 300;

const loadedScreens = new Map<ScreenLoader, Screen>();

/** A screen that was loaded ahead is drawn together with its navigator. */
export async function loadScreen(load: ScreenLoader) {
  const Screen = await load();
  loadedScreens.set(load, Screen);
  return Screen;
}

type Progress = { step: 'waiting' | 'slow' | 'failed' } | { step: 'ready'; Screen: Screen };

// Not `React.lazy`: it remembers a failed load for ever, and holds back a screen that is already there.
function useScreen(load: ScreenLoader) {
  const [progress, setProgress] = useState<Progress>(() => {
    const Screen = loadedScreens.get(load);
    return Screen ? { step: 'ready', Screen } : { step: 'waiting' };
  });
  const isLoading = progress.step === 'waiting' || progress.step === 'slow';

  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setProgress({ step: 'slow' }), PATIENCE);
    loadScreen(load)
      .finally(() => clearTimeout(timer))
      .then(
        Screen => setProgress({ step: 'ready', Screen }),
        () => setProgress({ step: 'failed' }),
      );
    return () => clearTimeout(timer);
  }, [isLoading, load]);

  return { progress, tryAgain: () => setProgress({ step: 'waiting' }) };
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

/** Stands around every screen: waits for its script, keeps its failures in, and draws it again for new texts. */
export function ScreenWrapper({ load, ...screenProps }: ScreenProps & { load: ScreenLoader }) {
  useTextsRevision();
  const { colors } = useThemeColors();
  const { progress, tryAgain } = useScreen(load);

  switch (progress.step) {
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
    case 'ready':
      return (
        <FailureBoundary>
          <progress.Screen {...screenProps} />
        </FailureBoundary>
      );
  }
}
