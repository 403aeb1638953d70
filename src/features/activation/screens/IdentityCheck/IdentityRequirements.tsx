import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { ActivationStep } from '@/features/ordering/components';
import { t } from '@/i18n';
import {
  BulletList,
  CS,
  DialogButtons,
  DialogEmblem,
  DialogTitle,
  FooterPage,
  FullButton,
  Illustration,
  Link,
  Notice,
  NoticeText,
  SIZE,
  useThemeColors,
} from '@/kit';
import { Backdrop } from '@/kit/modals/Backdrop';
import { DialogCard } from '@/kit/modals/DialogCard';
import { Overlay } from '@/kit/modals/Overlay';
import { trackAnalyticsEvent } from '@/services/analytics';
import { replace } from '@/services/navigation';

import { ActivationBackGuard } from '../../components';

const REASONS = [1, 2, 3] as const;

function startCheck() {
  trackAnalyticsEvent('ekyc_process_start');
  replace('passportCheck', { replaceRoute: true });
}

function Introduction({ header, buttonText, children }: PropsWithChildren<{ header?: ReactNode; buttonText: string }>) {
  return (
    <FooterPage header={header} footer={<FullButton gradient text={buttonText} onPress={startCheck} />}>
      <Notice
        visual={<Illustration source={currentTheme.identityCheckImage} />}
        title={t('SignUp.IdentityRequirements.prepareYourId')}
      >
        {children}
      </Notice>
    </FooterPage>
  );
}

function Explanation({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const title = t('SignUp.IdentityRequirements.whyIsIDAndFaceRequired');
  return (
    <Overlay visible={visible} label={title} onRequestClose={onClose}>
      <Backdrop>
        <DialogCard>
          <DialogEmblem name="question" />
          <DialogTitle>{title}</DialogTitle>
          <BulletList points={REASONS.map(reason => t(`SignUp.IdentityRequirements.explanationText${reason}`))} />
          <DialogButtons hideCancelButton confirmText={t('ok')} onConfirm={onClose} />
        </DialogCard>
      </Backdrop>
    </Overlay>
  );
}

export function IdentityRequirements() {
  const { colors } = useThemeColors();
  const [isExplaining, setExplaining] = useState(false);
  return (
    <Introduction header={<ActivationStep at="identity" />} buttonText={t('SignUp.IdentityRequirements.registerCard')}>
      <NoticeText text={t('SignUp.IdentityRequirements.compareIdAndSelfie')} />
      <Link
        role="button"
        text={t('SignUp.IdentityRequirements.whyPerformThisStep')}
        onPress={() => setExplaining(true)}
        style={[CS.textLink, styles.link, { color: colors.textPrimary }]}
      />
      <Explanation visible={isExplaining} onClose={() => setExplaining(false)} />
      <ActivationBackGuard />
    </Introduction>
  );
}

export function IdentityRequirementsDuringSimSwap() {
  return (
    <Introduction buttonText={t('SignUp.IdentityRequirements.resubmitID')}>
      <NoticeText text={t('SignUp.IdentityRequirements.simSwap')} />
    </Introduction>
  );
}

const styles = StyleSheet.create({
  link: { fontSize: SIZE(14, 'text') },
});
