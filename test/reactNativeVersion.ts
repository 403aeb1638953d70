import { NativeModules } from 'react-native';

// React Native's fakes for Jest claim to be version 1000, and some libraries then behave as on an old version.
const { version: reactNativeVersion } = jest.requireActual('react-native/Libraries/Core/ReactNativeVersion');
NativeModules.PlatformConstants.getConstants = () => ({ reactNativeVersion });
