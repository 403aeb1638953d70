import { currentTheme } from '@/config/themes';
import { initSimReplacement } from '@/features/ordering/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, Illustration, Notice } from '@/kit';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { Bullets } from './shared/Bullets';

export function SimReplacement() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('initSignUp');
  return (
    <FooterPage
      footer={
        <FullButton
          gradient
          text={t('Dashboard.SimReplacement.order')}
          isLoading={isLoading}
          onPress={() => dispatch(initSimReplacement())}
        />
      }
    >
      <Notice
        visual={<Illustration source={currentTheme.replacementSIM} side={220} />}
        title={t('Dashboard.SimReplacement.needReplacementSim')}
      >
        <Bullets texts={([1, 2, 3] as const).map(point => t(`Dashboard.SimReplacement.bulletPoint${point}`))} />
      </Notice>
    </FooterPage>
  );
}
