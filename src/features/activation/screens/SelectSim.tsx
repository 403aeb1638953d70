import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { initSimReplacement } from '@/features/ordering/state';
import { t } from '@/i18n';
import { FooterPage, ListItemOption, SubmitButton } from '@/kit';
import { navigate, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useIsLoading } from '@/services/store';

export function SelectSim({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('initSignUp');
  const [kind, setKind] = useState<'card' | 'eSim'>();
  useFocusEffect(useCallback(() => () => setKind(undefined), []));

  function goOn() {
    if (kind === 'eSim') navigate('requiredToActivateSim', { shortInfo: true });
    else if (route.params?.replace === true) dispatch(initSimReplacement());
    else navigate('simCardScan');
  }

  return (
    <FooterPage footer={<SubmitButton valid={!!kind} text={t('next')} isLoading={isLoading} onPress={goOn} />}>
      <View role="radiogroup" aria-label={t('eSim.selectSim')}>
        <ListItemOption
          icon="sim-card"
          iconBackground={currentTheme.gradient.ombrelBlue}
          title={t('eSim.normalSim')}
          description={t('eSim.normalSimDesc')}
          selected={kind === 'card'}
          onPress={() => setKind('card')}
        />
        <ListItemOption
          image={currentTheme.eSIM}
          title={t('eSim.title')}
          description={t('eSim.eSimDesc')}
          selected={kind === 'eSim'}
          onPress={() => setKind('eSim')}
        />
      </View>
    </FooterPage>
  );
}
