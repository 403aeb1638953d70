import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { barcodesIn } from '@/device/browser/barcodes';
import { orElse } from '@/device/outcomes';
import { FirstActivationStep } from '@/features/ordering/components';
import { t } from '@/i18n';
import { ErrorText, FullButton, Notice, pageColumn, SecondaryFullButton, useFrame } from '@/kit';
import { pageInFront } from '@/services/navigation';
import { useIsLoading } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { ChosenPhoto, useChosenPhoto } from '../chosenPhoto';

/** For the web build: reads the barcode from a photo. */
export function PhotoScan({ onBarcode }: { onBarcode: (data: string) => void }) {
  const { height } = useFrame();
  const isConfirming = useIsLoading('confirmSimCardNumber');
  const { photo, choose } = useChosenPhoto();
  const [state, setState] = useState<'idle' | 'reading' | 'failed'>('idle');

  async function scan() {
    const page = pageInFront();
    const file = await choose();
    if (!file) return;
    setState('reading');
    const barcodes = await orElse([], () => barcodesIn(file));
    setState(barcodes.length > 0 ? 'idle' : 'failed');
    // A photo may show other barcodes beside the card's serial.
    const barcode = barcodes.find(data => !ValidationService.validateSIMNumber(data)) ?? barcodes[0];
    if (barcode && !page.isLeft()) onBarcode(barcode);
  }

  const hasFailed = photo !== undefined && state === 'failed';
  const button = {
    isLoading: state === 'reading',
    disabled: isConfirming,
    onPress: () => void scan(),
    marginStyle: styles.button,
  };
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <FirstActivationStep />
      <Notice
        visual={photo && <ChosenPhoto photo={photo} maxHeight={height / 3.5} />}
        title={t('SignUp.PhotoCheck.simCard')}
        text={hasFailed ? undefined : t('SignUp.PhotoCheck.simCardHint')}
      >
        <ErrorText textAlign="center" text={hasFailed ? t('SignUp.PhotoCheck.noBarcode') : undefined} />
        {photo ? (
          <SecondaryFullButton text={t('SignUp.PhotoCheck.chooseAnother')} {...button} />
        ) : (
          <FullButton gradient text={t('SignUp.PhotoCheck.choose')} {...button} />
        )}
      </Notice>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, flexGrow: 1, paddingVertical: 16 },
  button: { alignSelf: 'stretch' },
});
