import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Image } from 'react-native';

import { pictureOfFile } from '@/device/browser/cameraCanvas';
import { chooseFile } from '@/device/browser/chooseFile';
import type { Picture } from '@/device/phone/camera/cameraTypes';
import { t } from '@/i18n';
import { pageColumn, useFrame } from '@/kit';
import { Toast } from '@/services/toast';

/** Wide enough to read a card that takes only a part of the photo. */
const FORMAT = { width: 1600, quality: 0.85 };

/** For the web build, which has no live view. Gives the chosen file too, for whoever needs every detail. */
export function useChosenPhoto() {
  const [photo, setPhoto] = useState<Picture>();

  // Whoever comes back wants another one.
  useFocusEffect(useCallback(() => () => setPhoto(undefined), []));

  // Not every browser tells that its chooser was closed, so nothing waits for it in sight.
  async function choose() {
    try {
      const file = await chooseFile();
      if (file) setPhoto(await pictureOfFile(file, FORMAT));
      return file;
    } catch {
      Toast.showError(t('SignUp.PhotoCheck.unreadable'));
      return undefined;
    }
  }

  return { photo, choose };
}

interface ChosenPhotoProps {
  photo: Picture;
  /** A tall photo would push the words out of sight. */
  maxHeight?: number;
}

export function ChosenPhoto({ photo, maxHeight = 320 }: ChosenPhotoProps) {
  const column = Math.min(useFrame().width, pageColumn.maxWidth) - 2 * pageColumn.paddingHorizontal;
  const aspectRatio = photo.width / photo.height;
  return (
    <Image
      accessible
      aria-label={t('SignUp.PhotoCheck.chosen')}
      source={{ uri: photo.uri }}
      style={{ width: Math.min(column, maxHeight * aspectRatio), aspectRatio, borderRadius: 10 }}
    />
  );
}
