import { StyleSheet } from 'react-native';

import { SIZE } from '@/kit';

/** The check's place in an activation. A swap shows the same. */
export const CHECK_STEP = { step: 4, total: 5 };

/** Of the pages that say one thing, in their middle. */
export const messageStyles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  text: { textAlign: 'center', lineHeight: SIZE(23, 'text') },
});
