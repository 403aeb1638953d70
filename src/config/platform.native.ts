/*
 * Fixes the platform's facts for phones; only the system is looked up at run time.
 */
import { Platform } from 'react-native';

import type { PlatformFacts } from './platform';

export const platform: PlatformFacts = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  isPhone: true,
  isIPhone: Platform.OS === 'ios',
  isPreview: false,
  isBrowser: false,
  isWebBuild: false,
};
