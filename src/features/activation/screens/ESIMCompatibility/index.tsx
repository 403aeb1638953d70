import { useState } from 'react';

import { platform } from '@/config/platform';
import { ignoringFailure } from '@/device/outcomes';
import { eSim } from '@/device/phone/eSim';
import { FirstActivationStep } from '@/features/ordering/components';
import { t } from '@/i18n';
import { Checkbox, FooterPage, Heading, SubmitButton, Text } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { confirmESimNumber } from '../../state';
import { CompatibilityCheck } from './CompatibilityCheck';
import { DeviceList } from './DeviceList';

/** On a phone, the app checks whether it supports eSIM. In a browser, the customer looks for her phone in the list. */
export function ESIMCompatibility() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('confirmESimNumber');
  const [isCompatible, setIsCompatible] = useState<boolean>();
  const [isForOthers, setIsForOthers] = useState(false);

  async function check() {
    const answer = await eSim.isSupported();
    setIsCompatible(answer);
    trackAnalyticsEvent('esim_compat_success', { status: answer ? 'compatible' : 'not_compatible' });
  }

  function goOn() {
    if (isForOthers) trackAnalyticsEvent('other_device_esim_compat_success');
    dispatch(confirmESimNumber());
  }

  return (
    <FooterPage
      header={<FirstActivationStep />}
      footer={
        <>
          <Text bold gray size={11} textAlign="center">
            {t('eSim.compatibility.footnote')}
          </Text>
          <SubmitButton
            valid={!platform.isPhone || isCompatible || isForOthers}
            text={t('next')}
            isLoading={isLoading}
            onPress={goOn}
          />
        </>
      }
    >
      <Heading gray size={20} mb={20}>
        {t('eSim.compatibility.subtitle')}
      </Heading>
      {platform.isPhone && (
        <>
          <CompatibilityCheck answer={isCompatible} onCheck={() => ignoringFailure(check)} />
          <Checkbox
            text={t('eSim.compatibility.buyingForOthers')}
            isChecked={isForOthers}
            onPress={() => setIsForOthers(!isForOthers)}
          />
        </>
      )}
      <DeviceList isShown={!platform.isPhone || isForOthers || isCompatible === false} />
    </FooterPage>
  );
}
