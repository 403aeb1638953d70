import { useEffect, useRef, useState } from 'react';

import { orElse } from '@/device/outcomes';
import { photo } from '@/device/phone/photo';
import { pictureFiles } from '@/device/phone/pictureFiles';
import { cloudFiles } from '@/device/vendors/cloudFiles';
import { showSnackbar } from '@/features/dashboard/state';
import { t, type TextKey } from '@/i18n';
import { useThemeColors } from '@/kit';
import { useAppDispatch } from '@/services/store';
import { Toast } from '@/services/toast';

export interface ProfilePhoto {
  uri: string | null;
  canChange: boolean;
  /** Sets a new photo from the camera or the library. */
  replace: (source: 'take' | 'pick') => Promise<void>;
  remove: () => Promise<void>;
}

const SNACKBAR_DURATION = 3000;

/** Returns the photo's address. Null if there is no photo, or if the file storage can't be reached. */
const addressOf = (file: string) => orElse<string | null>(null, () => cloudFiles.address(file));

/**
 * Reads and changes the customer's photo. It does nothing without her external id, as all customers without one would
 * share the same file.
 */
export function useProfilePhoto(externalId: string | undefined): ProfilePhoto {
  const dispatch = useAppDispatch();
  const { dark, colors } = useThemeColors();
  const file = externalId ? `profileImage/${externalId}.png` : undefined;
  const [shown, setShown] = useState<{ file: string; uri: string | null }>();
  // The file of the customer who has this page open. A request that ends after her sign-out must show nothing to the
  // next customer.
  const openFile = useRef<string>(undefined);

  useEffect(() => {
    if (!file) return;
    openFile.current = file;
    // A slow first read must not replace a photo that the customer has changed since.
    void addressOf(file).then(uri => {
      if (openFile.current === file) setShown(known => (known?.file === file ? known : { file, uri }));
    });
    return () => void (openFile.current = undefined);
  }, [file]);

  function tellFailure(text: TextKey) {
    if (openFile.current === file) Toast.showError(t(text));
  }

  async function replace(source: 'take' | 'pick') {
    if (!file) return;
    try {
      const picture = await photo[source]({
        title: t('account.moveScale'),
        color: colors.header,
        textColor: colors.textGray,
        isDark: dark,
      });
      if (!picture) return;
      await cloudFiles.put(file, picture);
    } catch {
      return tellFailure('account.uploadFailed');
    } finally {
      // This also deletes the original that the cropping tool has copied. The app doesn't know its name, and it stays
      // even if the customer cancels.
      pictureFiles.deleteAll();
    }
    if (openFile.current !== file) return;
    dispatch(showSnackbar(t('account.uploadSuccess')));
    const uri = await addressOf(file);
    if (uri) setShown({ file, uri });
  }

  async function remove() {
    if (!file) return;
    try {
      await cloudFiles.delete(file);
    } catch {
      return tellFailure('account.deleteFailed');
    }
    if (openFile.current !== file) return;
    setShown({ file, uri: null });
    dispatch(showSnackbar(t('account.deleteSuccess'), 'success', SNACKBAR_DURATION, 'delete'));
  }

  const uri = shown && shown.file === file ? shown.uri : null;
  return { uri, canChange: cloudFiles.isPresent(), replace, remove };
}
