import { useState } from 'react';

import { t } from '@/i18n';
import { FooterPage, FullButton, HelpModal, Notice, SecondaryFullButton, StatusEmblem } from '@/kit';
import { resetToDashboard } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

/** Tells the customer that the platform hasn't validated her identity, and that an agent will check it. */
export function IdVerificationFailed() {
  const dispatch = useAppDispatch();
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  return (
    <FooterPage
      footer={
        <>
          <FullButton gradient text={t('backToHome')} onPress={() => dispatch(resetToDashboard())} />
          <SecondaryFullButton text={t('getHelp')} onPress={() => setIsHelpOpen(true)} />
        </>
      }
    >
      <Notice
        visual={<StatusEmblem status="failed" />}
        title={t('SignUp.ConfirmPersonalInfo.idVerificationFailed.subtitle')}
        text={t('SignUp.ConfirmPersonalInfo.idVerificationFailed.description')}
      />
      <HelpModal visible={isHelpOpen} press={() => setIsHelpOpen(false)} />
    </FooterPage>
  );
}
