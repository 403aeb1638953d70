import { Share } from 'react-native';

import { orElse } from '../outcomes';
import { openDialogs } from './openDialogs';
import type { ShareSheet } from './shareSheet';

export const shareSheet: ShareSheet = {
  share: ({ title, message }) =>
    orElse(false, async () => {
      const show = () => Share.share({ title, message }, { dialogTitle: title, subject: title });
      const { action } = await openDialogs.show(show);
      return action === Share.sharedAction;
    }),
};
