import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { pictureOfScene } from '../browser/cameraCanvas';
import { orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { AtAim } from '../phone/camera/AtAim';
import type { Aim, CameraProps, PictureOptions } from '../phone/camera/cameraTypes';
import { readSamples, type Sample, type SampleKind } from './cameraSamples';
import { recordCall } from './preview';
import { SamplesPanel } from './SamplesPanel';
import { recordedOnly } from './standIns';

const DESK = '#C9A67C';
const WALL = '#DDE6EE';
const PLANKS = [0, 1, 2, 3, 4, 5];

const samplesOf = (kind: SampleKind) => orElse([], () => readSamples(kind));

/** The sample that the camera shows first. A SIM card in view is read at once, so the tester must choose it. */
const firstInView = async (kind: SampleKind) => (kind === 'simCard' ? undefined : (await samplesOf(kind))[0]);

/** The box for the sample: as wide as the aim, and high enough for each of them. */
const around = ({ x, y, width, height }: Aim) => ({ left: x, top: y + height / 2 - width, width, height: 2 * width });

/** The preview's camera. It uses no real one, but shows a desk with the sample that the tester chooses. */
export function PreviewCamera({ ref, facing, aim, onBarcode, onReadyChange, renderUnavailable }: CameraProps) {
  const kind = facing === 'front' ? 'face' : onBarcode ? 'simCard' : 'document';
  const background = kind === 'face' ? WALL : DESK;
  const [isAllowed] = useState(() => recordCall('camera.start', [facing], () => true));
  const [held, setHeld] = useState<Sample>();
  const [isFrozen, setIsFrozen] = useState(false);
  const view = useRef({ width: 0, height: 0 });

  useEffect(() => {
    onReadyChange?.(isAllowed);
    return () => onReadyChange?.(false);
  }, [isAllowed, onReadyChange]);

  useEffect(() => void firstInView(kind).then(first => setHeld(chosen => chosen ?? first)), [kind]);

  async function photograph(options: PictureOptions) {
    const subject = (held ?? (await firstInView(kind)))?.picture;
    if (!isAllowed || !aim || !subject) throw new Error('The camera sees nothing');
    setIsFrozen(true);
    return pictureOfScene({ view: view.current, background, aim, subject }, options);
  }

  useImperativeHandle(ref, () => ({
    takePicture: async options => recordCall('camera.takePicture', [options], () => photograph(options)),
    resumePreview() {
      recordedOnly('camera.resumePreview')();
      setIsFrozen(false);
    },
  }));

  async function choose() {
    const samples = await samplesOf(kind);
    const chosen = await showOverlay<Sample | undefined>(close => <SamplesPanel samples={samples} close={close} />);
    if (!chosen) return;
    setHeld(chosen);
    if (chosen.barcode) onBarcode?.(chosen.barcode);
  }

  if (!isAllowed) return <AtAim aim={aim}>{renderUnavailable(recordedOnly('camera.openSettings'))}</AtAim>;
  return (
    <>
      <View
        aria-hidden
        onLayout={({ nativeEvent }) => (view.current = nativeEvent.layout)}
        style={[styles.scene, { backgroundColor: background }]}
      >
        {kind !== 'face' && PLANKS.map(plank => <View key={plank} style={styles.plank} />)}
        {held && aim && (
          <Image source={{ uri: held.picture }} resizeMode="contain" style={[styles.subject, around(aim)]} />
        )}
      </View>
      <AtAim aim={aim}>
        {!isFrozen && (
          <Pressable role="button" onPress={choose} style={styles.button}>
            <Text style={styles.label}>Samples</Text>
          </Pressable>
        )}
      </AtAim>
    </>
  );
}

const styles = StyleSheet.create({
  scene: { position: 'absolute', inset: 0, flexDirection: 'row', overflow: 'hidden' },
  plank: { flex: 1, borderEndWidth: 2, borderColor: '#B8925F' },
  subject: { position: 'absolute' },
  button: {
    position: 'absolute',
    top: -22,
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: currentTheme.white,
    boxShadow: '0 1px 4px #0006',
  },
  label: { fontFamily: currentTheme.fontFamily, fontSize: 13, fontWeight: 'bold', color: currentTheme.black },
});
