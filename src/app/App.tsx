import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { ignoreStrayDoubleClicks } from '@/device/browser/doubleClicks';
import { scrollFromBesideFrame } from '@/device/browser/wheelBesideFrame';
import { ignoringFailure } from '@/device/outcomes';
import { OverlayHost } from '@/device/overlay';
import { GestureRoot } from '@/device/phone/GestureRoot';
import { storage } from '@/device/phone/storage';
import { PanelLook } from '@/device/standIns/Panel';
import { shareWithTests } from '@/device/standIns/preview';
import { waitAtMost } from '@/device/timeLimit';
import { loadLanguage } from '@/i18n';
import { BelowToast } from '@/kit/modals/BelowToast';
import { installFocusRing } from '@/kit/theme/focusRing';
import { useFrame } from '@/kit/theme/frame';
import { ThemeContext, useThemeColors } from '@/kit/theme/ThemeColors';
import { getCurrentRoute, heldPages, navigate, navigationRef } from '@/services/navigation';

import { followBackKey } from './navigation/followBackKey';
import { routeTable } from './navigation/routes';
import { trackScreenViews } from './navigation/trackScreenViews';
import { Routing } from './Routing';
import { fillSplashTime } from './routing/splashTime';
import { startUp } from './startUp';
import { createAppStore } from './store';
import { ToastHost } from './ToastHost';

// Loads the screens' script first, while the rest of the app starts, so that no empty page follows the splash.
ignoringFailure(() => import('./navigation/screens'));

// Exported for hot reload. It replaces a file in place only if that exports nothing but components. Because of this
// export it restarts the app after an edit to a slice or a worker, and doesn't give the open pages a new, empty store.
export const { store, persistor } = createAppStore();

ignoringFailure(fillSplashTime);

installFocusRing();
ignoreStrayDoubleClicks();
scrollFromBesideFrame();
followBackKey();
shareWithTests({ dispatch: store.dispatch, getState: store.getState, navigate, routeTable, getCurrentRoute });

/** In milliseconds. After this time the app starts in English, and changes the language when the texts arrive. */
const TEXTS_PATIENCE = 5000;

/** Nothing is drawn until the texts of the customer's language are loaded. The launch screen stays until then. */
const waitForTexts = async () => void (await waitAtMost(TEXTS_PATIENCE, loadLanguage()));

/** Without this, the library makes each tab a link to an address that doesn't exist. */
const noLinks = { enabled: false, prefixes: [] };

const documentTitle = { formatter: (options?: { title?: string }) => options?.title || 'Zorbik' };

function Navigation() {
  const { dark, colors } = useThemeColors();
  const navigationTheme = useMemo(
    () => ({ ...DefaultTheme, dark, colors: { ...DefaultTheme.colors, ...colors, primary: colors.textPrimary } }),
    [dark, colors],
  );

  const [initialState] = useState(heldPages);

  // Inside `PersistGate`, which waits for the stored language: the labels are fetched in it.
  useEffect(() => startUp(store), []);

  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        initialState={initialState}
        theme={navigationTheme}
        linking={noLinks}
        documentTitle={documentTitle}
        onReady={trackScreenViews}
        onStateChange={trackScreenViews}
      >
        <BelowToast>
          <Routing store={store} />
        </BelowToast>
      </NavigationContainer>
      <ToastHost />
    </>
  );
}

function Frame() {
  const { colors } = useThemeColors();
  const { isWide, width } = useFrame();

  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <View role="main" style={[styles.frame, isWide && [styles.wideFrame, { width }]]}>
        <Navigation />
      </View>
      <PanelLook value={{ backdrop: colors.backdrop, card: colors.card, text: colors.textGray, width }}>
        <OverlayHost />
      </PanelLook>
    </View>
  );
}

export function App() {
  const [themeMode, setTheme] = useState('light');
  const theme = useMemo(() => ({ themeMode, setTheme }), [themeMode]);

  useEffect(() => {
    ignoringFailure(() => storage.get('APP_THEME').then(stored => stored && setTheme(stored)));
  }, []);

  return (
    <GestureRoot style={styles.fill}>
      {/* Don't set `initialMetrics`: the pages must wait for the system's insets. When Android makes a new window, it
          removes the old pages only after it has started the new ones. Without that wait, this would clear the new
          `navigationRef`. */}
      <SafeAreaProvider>
        <ThemeContext value={theme}>
          <Provider store={store}>
            <PersistGate persistor={persistor} onBeforeLift={waitForTexts}>
              <Frame />
            </PersistGate>
          </Provider>
        </ThemeContext>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { flex: 1, overflow: 'hidden' },
  wideFrame: { alignSelf: 'center', boxShadow: '0 0 10px rgba(0, 0, 0, 0.1)' },
});
