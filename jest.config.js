const expoPreset = require('jest-expo/jest-preset');

// Keeps Node's `fetch`, since Expo's needs a phone. The preset reads this before any set-up file runs.
process.env.EXPO_PUBLIC_USE_RN_FETCH = 'true';

// Tests run in the operator's time zone, as the browser tests do. `travelTo` in test/timeZone.ts changes it for one
// test.
process.env.TZ = 'Asia/Kuala_Lumpur';

// These packages contain only ES modules, which Jest must transform first.
const modernPackages = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  'standard-navigation',
  'expo',
  '@expo',
  '@reduxjs',
  '@redux-saga',
  'redux',
  'react-redux',
  'typed-redux-saga',
  'reselect',
  'immer',
  'lucide-react-native',
  '@noble',
  'n2words',
  '@native-html',
  '@jsamr',
  'stringify-entities',
  'character-entities',
];

// The pictures in these packages must become modules, like the app's own.
const picturePackages = ['svg-country-flags'];

const shared = {
  moduleNameMapper: {
    '\\.woff2$': '<rootDir>/test/fontFile.js',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@test/(.*)$': '<rootDir>/test/$1',
  },
  transformIgnorePatterns: [`/node_modules/(?!(${[...modernPackages, ...picturePackages].join('|')}))`],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/bench/'],
  setupFiles: ['<rootDir>/test/environment.js'],
  setupFilesAfterEnv: ['<rootDir>/test/eachTest.ts'],
};

const reactNativeFakes = ['react-native-gesture-handler/jestSetup', '<rootDir>/test/reactNativeVersion.ts'];

const withoutReactNative = ['<rootDir>/devserver/', '<rootDir>/src/platform/', '<rootDir>/scripts/'];

const onNode = { ...shared, testEnvironment: 'node', transform: expoPreset.transform };

const onPhones = '<rootDir>/src/**/*.phone.test.tsx';

/**
 * Runs the tests as in a phone's bundle: with every `.native` file, and with React Native's own files for this system.
 */
function phone(system) {
  const { transform } = require(`jest-expo/${system}/jest-preset`);
  return {
    ...shared,
    displayName: system,
    preset: `jest-expo/${system}`,
    testMatch: [onPhones],
    transform: { '\\.mjs$': transform['\\.[jt]sx?$'] },
    setupFiles: [...reactNativeFakes, '<rootDir>/test/phone/vendorFakes.ts'],
  };
}

module.exports = {
  testTimeout: 30_000,
  testSequencer: '<rootDir>/test/sequencer.js',
  projects: [
    {
      ...onNode,
      displayName: 'node',
      testMatch: withoutReactNative.map(folder => `${folder}**/*.test.ts`),
      testPathIgnorePatterns: ['<rootDir>/scripts/native/'],
    },
    // `npm test` runs this project separately, while it builds the bundles.
    { ...onNode, displayName: 'native', testMatch: ['<rootDir>/scripts/native/*.test.ts'] },
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo',
      resolver: '<rootDir>/test/resolver.js',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: [...withoutReactNative, '\\.phone\\.test\\.'],
      transform: { '\\.mjs$': expoPreset.transform['\\.[jt]sx?$'] },
      setupFiles: [...shared.setupFiles, ...reactNativeFakes],
      setupFilesAfterEnv: [
        ...shared.setupFilesAfterEnv,
        '<rootDir>/test/withMalay.ts',
        '<rootDir>/test/unawaitedRequests.ts',
      ],
    },
    phone('ios'),
    phone('android'),
  ],
};
