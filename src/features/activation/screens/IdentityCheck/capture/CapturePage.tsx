import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { currentTheme } from '@/config/themes';
import type { Aim, CameraProps } from '@/device/phone/camera/cameraTypes';
import { ActivationStep } from '@/features/ordering/components';
import { t } from '@/i18n';
import { ActivityIndicator, FullButton, Heading, pageColumn, Text } from '@/kit';

import { Viewfinder } from '../../Viewfinder';
import type { Capture } from './useCapture';

interface CapturePageProps extends Pick<CameraProps, 'facing' | 'aim'> {
  capture: Capture;
  /** Gets the size of the camera's view. */
  onLayout?: ViewProps['onLayout'];
  /** Covers the whole camera, but none of the other elements. */
  mask: ReactNode;
  title: string;
  hints: string;
  buttonText: string;
}

export const placed = ({ x: left, y: top, width, height }: Aim) =>
  ({ position: 'absolute', left, top, width, height }) as const;

function CheckingNotice({ aim }: { aim: Aim }) {
  return (
    <View style={[placed(aim), styles.atAim]}>
      <View role="alert" style={styles.notice}>
        <ActivityIndicator aria-hidden color={currentTheme.overPrimaryColor} />
        <Text bold color={currentTheme.overPrimaryColor}>
          {t('SignUp.DocumentCheck.checking')}
        </Text>
      </View>
    </View>
  );
}

/** A page that the camera fills. `children` keep the space for the document or the face free, above the hints. */
export function CapturePage(props: PropsWithChildren<CapturePageProps>) {
  const { capture, facing, aim, onLayout, mask, title, hints, buttonText, children } = props;
  return (
    <SafeAreaView edges={['bottom']} style={styles.page}>
      <Viewfinder {...capture.camera} facing={facing} aim={aim} />
      <View aria-hidden onLayout={onLayout} style={styles.mask}>
        {mask}
      </View>
      <View style={styles.steps}>
        <ActivationStep lightContent at="identity" />
      </View>
      {children}
      <ScrollView tabIndex={0} bounces={false} style={styles.scroll} contentContainerStyle={pageColumn}>
        <View style={styles.hints}>
          <Heading size={15} textAlign="center" color={currentTheme.overPrimaryColor}>
            {title}
          </Heading>
          <Text size={12} textAlign="center" color={currentTheme.overPrimaryColor} style={styles.smallPrint}>
            {hints}
          </Text>
        </View>
      </ScrollView>
      <FullButton gradient text={buttonText} marginStyle={styles.button} {...capture.button} />
      {capture.isChecking && aim && <CheckingNotice aim={aim} />}
    </SafeAreaView>
  );
}

/** Keeps white text readable on any camera picture. */
const BEHIND_WORDS = 'rgba(0, 0, 0, 0.55)';

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: currentTheme.black },
  mask: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  steps: {
    alignSelf: 'center',
    maxWidth: '94%',
    marginTop: 16,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: BEHIND_WORDS,
  },
  scroll: { flexGrow: 0, flexShrink: 0, maxHeight: '30%' },
  hints: { gap: 6, paddingVertical: 12, paddingHorizontal: 12, borderRadius: 14, backgroundColor: BEHIND_WORDS },
  smallPrint: { lineHeight: 18 },
  button: { ...pageColumn, marginVertical: 16 },
  atAim: { alignItems: 'center', justifyContent: 'center' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
});
