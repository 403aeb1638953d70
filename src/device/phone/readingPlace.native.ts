import { AccessibilityInfo, TextInput } from 'react-native';

import type { readingPlace as browserForm } from './readingPlace';

export const readingPlace: typeof browserForm = {
  settleTime: 500,
  startAt(heading) {
    if (!TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(heading, 'focus');
  },
};
