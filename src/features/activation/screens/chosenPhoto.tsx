import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Image } from 'react-native';

import { pictureOfFile } from '@/device/browser/cameraCanvas';
import { chooseFile } from '@/device/browser/chooseFile';
import type { Picture } from '@/device/phone/camera/cameraTypes';
import { t } from '@/i18n';
import { pageColumn, useFrame } from '@/kit';
import { Toast } from '@/services/toast';

/** Wide enough to read a card that fills only a part of the photo. */
const FORMAT = { width: 1600, quality: 0.85 };

/** For the web build, which has no live camera. `choose` also returns the original file, which has every detail. */
export function useChosenPhoto() {
  const [photo, setPhoto] = useState<Picture>();

  // A customer who comes back to the page wants to choose another photo.
  useFocusEffect(useCallback(() => () => setPhoto(undefined), []));

  // Shows no spinner while the browser's file dialog is open: not every browser reports that it was closed.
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
  /** Limits a tall photo, so that the text below it stays visible. */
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
