import { currentTheme } from '@/config/themes';
import { initSimReplacement } from '@/features/ordering/state';
import { t } from '@/i18n';
import { BulletList, FooterPage, FullButton, Illustration, Notice } from '@/kit';
import { useAppDispatch, useIsLoading } from '@/services/store';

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
        <BulletList points={([1, 2, 3] as const).map(point => t(`Dashboard.SimReplacement.bulletPoint${point}`))} />
      </Notice>
    </FooterPage>
  );
}
