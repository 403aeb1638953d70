import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import type { Aim, Picture } from '@/device/phone/camera/cameraTypes';
import { crop } from '@/device/phone/crop';
import { t } from '@/i18n';
import { useFrame } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { useAppDispatch } from '@/services/store';

import { getDocumentCheck } from '../../../state';
import { CornerMarks, Surround } from './cameraMask';
import { CapturePage } from './CapturePage';
import { documentCropArea, documentFrameIn, documentRoomHeight, isDocumentTooLarge } from './geometry';
import { PhotoPage } from './PhotoPage';
import { useCapture, type CaptureOptions } from './useCapture';

function checkSize(base64: string) {
  if (isDocumentTooLarge(base64)) {
    trackAnalyticsEvent('id_image_size_exceeded');
    throw new Error('The picture is too large');
  }
  trackAnalyticsEvent('ekyc_id_capture_end');
  return base64;
}

function DocumentCamera({ send, check }: Pick<CaptureOptions, 'send' | 'check'>) {
  const window = useFrame();
  const [view, setView] = useState<Aim>();
  const [room, setRoom] = useState<Aim>();
  const frame = room && documentFrameIn(room);

  async function cutOutDocument(photo: Picture) {
    if (!view || !frame) throw new Error('The page is not laid out');
    const base64 = await crop(photo, documentCropArea(photo, view, frame)).catch((error: unknown) => {
      trackAnalyticsEvent('camera_fail');
      throw error;
    });
    return checkSize(base64);
  }

  const capture = useCapture({ quality: 0.9, prepare: cutOutDocument, send, check });

  return (
    <CapturePage
      capture={capture}
      facing="back"
      aim={frame}
      onLayout={({ nativeEvent }) => setView(nativeEvent.layout)}
      title={t('SignUp.DocumentCheck.pleaseScan')}
      hints={t('SignUp.IdentityRequirements.steps')}
      buttonText={t('SignUp.DocumentCheck.button')}
      mask={
        frame && (
          <>
            <Surround window={frame} color={currentTheme.overlay} />
            <CornerMarks window={frame} />
          </>
        )
      }
    >
      <View style={[styles.freeSpace, { height: window.height / 6 }]} />
      <View
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}
        style={[styles.room, { flexBasis: documentRoomHeight(window.width) }]}
      />
    </CapturePage>
  );
}

export function PassportCheck() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => trackAnalyticsEvent('ekyc_id_capture_start'), []));

  const send = (base64: string) => dispatch(getDocumentCheck(base64));
  return platform.isPhone ? (
    <DocumentCamera send={send} check="initValidateIndividual" />
  ) : (
    <PhotoPage
      title={t('SignUp.PhotoCheck.id')}
      hints={t('SignUp.PhotoCheck.idHints')}
      prepare={({ base64 }) => checkSize(base64)}
      send={send}
      check="initValidateIndividual"
    />
  );
}

const styles = StyleSheet.create({
  // On a low screen, this space shrinks long before the frame does.
  freeSpace: { flexShrink: 1000, pointerEvents: 'none' },
  room: { flexGrow: 1, flexShrink: 1, pointerEvents: 'none' },
});
