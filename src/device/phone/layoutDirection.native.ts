import { I18nManager } from 'react-native';

import { ignoringFailure } from '../outcomes';
import type { LayoutDirection } from './layoutDirection';

export const layoutDirection: LayoutDirection = {
  forceRightToLeft: isOn => ignoringFailure(() => I18nManager.forceRTL(isOn)),
};
