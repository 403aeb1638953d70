import { Share } from 'react-native';

import { orElse } from '../outcomes';
import type { ShareSheet } from './shareSheet';

export const shareSheet: ShareSheet = {
  share: ({ title, message }) =>
    orElse(false, async () => {
      const { action } = await Share.share({ title, message }, { dialogTitle: title, subject: title });
      return action === Share.sharedAction;
    }),
};
