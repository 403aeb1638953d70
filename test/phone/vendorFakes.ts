// Fakes for the packages that do nothing without their native half. All other packages run as they are.

const mockAnswering = (answer?: unknown) => jest.fn(async () => answer);

// React Native's own modules, with an imitation of the system behind them.
jest.mock('react-native/Libraries/NativeModules/specs/NativeDialogManagerAndroid', () => ({
  __esModule: true,
  default: jest.requireActual('./alerts').dialogManager,
}));
jest.mock('react-native/Libraries/Alert/NativeAlertManager', () => ({
  __esModule: true,
  default: jest.requireActual('./alerts').alertManager,
}));
if (process.env.EXPO_OS === 'ios') {
  jest.mock('react-native/Libraries/Modal/Modal', () => jest.requireActual('react-native/Libraries/Modal/Modal'));
  jest.mock('react-native/Libraries/ReactNative/AppContainer', () => ({
    __esModule: true,
    default: ({ children }: { children: unknown }) => children,
  }));
  jest.mock('react-native/Libraries/Modal/RCTModalHostViewNativeComponent', () => ({
    __esModule: true,
    default: jest.requireActual('./iPhoneModals').ModalHostView,
  }));
}

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-device-info', () =>
  jest.requireActual('react-native-device-info/jest/react-native-device-info-mock'),
);
jest.mock('react-native-permissions', () => jest.requireActual('react-native-permissions/mock'));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context/jest/mock').default,
  // The real provider, which draws nothing until the system has told it the insets. See `openWindow`.
  SafeAreaProvider: jest.requireActual('react-native-safe-area-context').SafeAreaProvider,
}));

jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => items.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(key, value),
    deleteItemAsync: async (key: string) => void items.delete(key),
  };
});
jest.mock('expo-camera', () => ({
  CameraView: 'CameraView',
  useCameraPermissions: () => [{ granted: true }, mockAnswering(), mockAnswering()],
}));
jest.mock('expo-file-system', () => {
  const Path = jest.fn(() => ({ delete: jest.fn() }));
  return { Paths: {}, File: Path, Directory: Path };
});
jest.mock('expo-image-manipulator', () => ({}));
jest.mock('expo-tracking-transparency', () => ({
  isAvailable: () => true,
  getTrackingPermissionsAsync: mockAnswering({ status: 'granted' }),
}));
jest.mock('expo-location', () => ({
  Accuracy: {},
  hasServicesEnabledAsync: mockAnswering(true),
  getLastKnownPositionAsync: mockAnswering(null),
  getCurrentPositionAsync: mockAnswering({ coords: { latitude: 3.15, longitude: 101.71 } }),
  watchPositionAsync: mockAnswering({ remove: jest.fn() }),
}));
jest.mock('react-native-maps', () => 'MapView');
jest.mock('@hmscore/react-native-hms-map', () => 'HMSMap');
jest.mock('react-native-webview', () => jest.requireActual('./webView'));
jest.mock('react-native-image-crop-picker', () => ({}));
jest.mock('react-native-sim-cards-manager', () => ({ isEsimSupported: mockAnswering(true) }));

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  logEvent: mockAnswering(),
  setAnalyticsCollectionEnabled: mockAnswering(),
  setUserId: mockAnswering(),
}));
jest.mock('@react-native-firebase/crashlytics', () => ({
  getCrashlytics: jest.fn(),
  recordError: jest.fn(),
  setUserId: mockAnswering(),
}));
jest.mock('@react-native-firebase/firestore', () => ({
  getFirestore: jest.fn(),
  collection: jest.fn(),
  orderBy: jest.fn(),
  query: jest.fn(),
  getDocs: mockAnswering({ docs: [], metadata: { fromCache: false } }),
}));
jest.mock('@react-native-firebase/storage', () => ({
  getStorage: () => ({ app: { options: { storageBucket: 'photos' } } }),
  ref: jest.fn(),
  getDownloadURL: mockAnswering('https://photos.example/me.png'),
}));
jest.mock('@batch.com/react-native-plugin', () => ({
  Batch: { optIn: mockAnswering() },
  BatchInbox: { getFetcher: mockAnswering({ fetchNewNotifications: mockAnswering({ notifications: [] }) }) },
  BatchMessaging: { disableDoNotDisturbAndShowPendingMessage: mockAnswering() },
  BatchProfile: { identify: jest.fn() },
  BatchPush: {
    getInitialURL: mockAnswering(null),
    refreshToken: jest.fn(),
    requestNotificationAuthorization: jest.fn(),
    setShowForegroundNotification: jest.fn(),
  },
  BatchUser: { getInstallationID: mockAnswering('installation') },
}));
jest.mock('react-native-appsflyer', () => ({}));
jest.mock('react-native-branch', () => ({ subscribe: () => jest.fn(), setIdentity: jest.fn(), logout: jest.fn() }));
jest.mock('react-native-fbsdk-next', () => ({
  AppEventsLogger: { logEvent: jest.fn() },
  Settings: { initializeSDK: jest.fn() },
}));
jest.mock('react-native-zendesk-messaging', () => ({}));
