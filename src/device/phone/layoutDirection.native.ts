import { I18nManager } from 'react-native';

import type { LayoutDirection } from './layoutDirection';
import { ignoringFailure } from '../outcomes';

export const layoutDirection: LayoutDirection = {
  forceRightToLeft: isOn => ignoringFailure(() => I18nManager.forceRTL(isOn)),
};
