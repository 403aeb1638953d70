import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Image, StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { pictureOfFile } from '@/device/browser/cameraCanvas';
import { chooseFile } from '@/device/browser/chooseFile';
import type { Picture } from '@/device/phone/camera/cameraTypes';
import { useActivationProgress } from '@/features/ordering/components';
import { t } from '@/i18n';
import { FooterPage, FullButton, Illustration, Notice, SecondaryFullButton, StepProgressBar } from '@/kit';
import { useIsLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import type { CaptureOptions } from './useCapture';

interface PhotoPageProps extends Pick<CaptureOptions, 'prepare' | 'send' | 'check'> {
  title: string;
  hints: string;
}

/** Wide enough to read a card that takes only a part of the photo. */
const FORMAT = { width: 1600, quality: 0.85 };

/** For the web build, which has no live view to aim with: the customer sees what was chosen, and it is sent whole. */
export function PhotoPage({ prepare, send, check, title, hints }: PhotoPageProps) {
  const isChecking = useIsLoading(check);
  const [photo, setPhoto] = useState<Picture>();

  // Whoever comes back wants another one.
  useFocusEffect(useCallback(() => () => setPhoto(undefined), []));

  // Not every browser tells that its chooser was closed, so nothing waits for it in sight.
  async function choose() {
    try {
      const file = await chooseFile();
      if (file) setPhoto(await pictureOfFile(file, FORMAT));
    } catch {
      Toast.showError(t('SignUp.PhotoCheck.unreadable'));
    }
  }

  async function submit(picture: Picture) {
    try {
      send(await prepare(picture));
    } catch {
      Toast.showError(t('SignUp.PhotoCheck.unreadable'));
    }
  }

  return (
    <FooterPage
      header={<StepProgressBar {...useActivationProgress('identity')} />}
      footer={
        photo ? (
          <>
            <FullButton
              gradient
              text={t('SignUp.DocumentCheck.submitPhoto')}
              isLoading={isChecking}
              onPress={() => void submit(photo)}
            />
            <SecondaryFullButton
              text={t('SignUp.PhotoCheck.chooseAnother')}
              disabled={isChecking}
              onPress={() => void choose()}
            />
          </>
        ) : (
          <FullButton gradient text={t('SignUp.PhotoCheck.choose')} onPress={() => void choose()} />
        )
      }
    >
      <Notice
        visual={
          photo ? (
            <Image
              aria-label={t('SignUp.PhotoCheck.chosen')}
              source={{ uri: photo.uri }}
              resizeMode="contain"
              style={[styles.photo, { aspectRatio: photo.width / photo.height }]}
            />
          ) : (
            <Illustration source={currentTheme.identityCheckImage} />
          )
        }
        title={title}
        text={hints}
      />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  // As wide as the page, unless a tall photo would push the words out of sight.
  photo: { maxWidth: '100%', height: 320, borderRadius: 10 },
});
