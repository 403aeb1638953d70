import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import type { Aim, Picture } from '@/device/phone/camera/cameraTypes';
import { setSelfieCheckStatus } from '@/features/account/state';
import { t } from '@/i18n';
import { useFrame } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { useAppDispatch } from '@/services/store';

import { submitSelfie } from '../../../state';
import { Surround } from './cameraMask';
import { CapturePage, placed } from './CapturePage';
import { isSelfieTooLarge, selfieMaskSize, selfiePicturesIn } from './geometry';
import { PhotoPage } from './PhotoPage';
import { useCapture, type CaptureOptions } from './useCapture';

function checkSize({ base64 }: Picture) {
  if (isSelfieTooLarge(base64)) {
    trackAnalyticsEvent('selfie_size_exceded');
    throw new Error('The picture is too large');
  }
  trackAnalyticsEvent('ekyc_face_capture_end');
  return base64;
}

function FaceMask({ mask, outline, corners }: ReturnType<typeof selfiePicturesIn>) {
  return (
    <>
      <Surround window={mask} color={currentTheme.selfieOverlay} />
      <Image source={currentTheme.selfieMaskImage} resizeMode="stretch" style={placed(mask)} />
      <Image source={currentTheme.selfieMaskOutlineImage} style={placed(outline)} />
      <Image source={currentTheme.selfieMaskCornerImage} style={placed(corners)} />
    </>
  );
}

type SelfieOptions = Pick<CaptureOptions, 'prepare' | 'send' | 'check'>;

function SelfieCamera(options: SelfieOptions) {
  const dispatch = useAppDispatch();
  const size = selfieMaskSize(useFrame());
  const [room, setRoom] = useState<Aim>();
  const pictures = room && selfiePicturesIn(room, size);
  const capture = useCapture({
    quality: 0.8,
    onFailure: () => dispatch(setSelfieCheckStatus(null)),
    ...options,
  });

  return (
    <CapturePage
      capture={capture}
      facing="front"
      aim={pictures && { ...pictures.outline, x: pictures.mask.x, width: pictures.mask.width }}
      title={t('SignUp.SelfieCheck.instruction')}
      hints={t('SignUp.SelfieCheck.instruction2')}
      buttonText={t('SignUp.SelfieCheck.button')}
      mask={pictures && <FaceMask {...pictures} />}
    >
      <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.room} />
    </CapturePage>
  );
}

export function SelfieCheck() {
  const dispatch = useAppDispatch();

  useFocusEffect(
    useCallback(() => {
      Keyboard.dismiss();
      dispatch(setSelfieCheckStatus(null));
      trackAnalyticsEvent('ekyc_face_capture_start');
    }, [dispatch]),
  );

  const selfie: SelfieOptions = {
    prepare: checkSize,
    send: base64 => dispatch(submitSelfie(base64)),
    check: 'addIndividualIdentificationNote',
  };
  return platform.isPhone ? (
    <SelfieCamera {...selfie} />
  ) : (
    <PhotoPage {...selfie} title={t('SignUp.PhotoCheck.selfie')} hints={t('SignUp.PhotoCheck.selfieHints')} />
  );
}

const styles = StyleSheet.create({ room: { flex: 1, pointerEvents: 'none' } });
