import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { currentTheme } from '@/config/themes';
import type { Aim } from '@/device/phone/camera/cameraTypes';
import { t } from '@/i18n';
import { Text, useFrame } from '@/kit';

import { Viewfinder } from '../Viewfinder';

const SIDE = 32;
const WINDOW_HEIGHT = 120;
const LONG_WAIT = 10_000;

function useLongWait() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), LONG_WAIT);
    return () => clearTimeout(timer);
  }, []);
  return isLong;
}

/** The camera behind a dim surround, with a clear window for the barcode. */
export function Scanner({ header, onBarcode }: { header: ReactNode; onBarcode: (data: string) => void }) {
  const { height } = useFrame();
  const isLongWait = useLongWait();
  const [aim, setAim] = useState<Aim>();

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setAim({ x: SIDE, y: layout.y, width: layout.width - 2 * SIDE, height: layout.height });
  }

  return (
    <View style={styles.scanner}>
      <Viewfinder facing="back" aim={aim} onBarcode={onBarcode} />
      <View style={[styles.dim, styles.top, { flexBasis: height / 3.5 }]}>{header}</View>
      <View onLayout={measure} style={styles.windowRow}>
        <View style={[styles.dim, styles.side]} />
        <View style={styles.window}>
          {corners.map((corner, index) => (
            <View key={index} style={[styles.corner, corner]} />
          ))}
        </View>
        <View style={[styles.dim, styles.side]} />
      </View>
      <View style={[styles.dim, styles.hints]}>
        <Text bold color={currentTheme.white} textAlign="center">
          {t('SignUp.SIMCardScan.scanBarcode')}
        </Text>
        <Text role="status" size={13} color={currentTheme.white} textAlign="center" style={styles.longWait}>
          {isLongWait && t('SignUp.SIMCardManual.tooLongHelpText')}
        </Text>
      </View>
    </View>
  );
}

const STROKE = 4;

const corners = [
  { top: 0, left: 0, borderTopWidth: STROKE, borderLeftWidth: STROKE },
  { top: 0, right: 0, borderTopWidth: STROKE, borderRightWidth: STROKE },
  { bottom: 0, left: 0, borderBottomWidth: STROKE, borderLeftWidth: STROKE },
  { bottom: 0, right: 0, borderBottomWidth: STROKE, borderRightWidth: STROKE },
];

const styles = StyleSheet.create({
  scanner: { flex: 1, overflow: 'hidden', backgroundColor: currentTheme.gray.dark },
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.65)' },
  // On a low screen, this band shrinks first.
  top: { flexShrink: 1, minHeight: 84, paddingTop: 16, paddingHorizontal: 20 },
  windowRow: { height: WINDOW_HEIGHT, flexDirection: 'row' },
  side: { width: SIDE },
  window: { flex: 1 },
  corner: { position: 'absolute', width: 24, height: 24, borderColor: currentTheme.primaryColor },
  hints: { flexGrow: 1, gap: 8, paddingHorizontal: SIDE, paddingTop: 20 },
  longWait: { minHeight: 60 },
});
