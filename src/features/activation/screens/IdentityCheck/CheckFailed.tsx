import { useState } from 'react';

import { platform } from '@/config/platform';
import { setDocumentCheckStatus, setSelfieCheckStatus } from '@/features/account/state';
import { ActivationStep } from '@/features/ordering/components';
import { t } from '@/i18n';
import { FooterPage, FullButton, HelpModal, Notice, NoticeText, SecondaryFullButton, StatusEmblem } from '@/kit';
import { back, navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { identificationUuidSelector } from '../../state';

interface CheckFailedViewProps {
  title: string;
  hints: string;
  support: string;
  onRetry: () => void;
}

function CheckFailedView({ title, hints, support, onRetry }: CheckFailedViewProps) {
  const [isHelpOpen, setHelpOpen] = useState(false);

  return (
    <FooterPage
      header={<ActivationStep at="identity" />}
      footer={
        <>
          <FullButton gradient text={t('retry')} onPress={onRetry} />
          <SecondaryFullButton text={t('getHelp')} onPress={() => setHelpOpen(true)} />
        </>
      }
    >
      <Notice visual={<StatusEmblem status="warning" />} title={title} text={hints}>
        <NoticeText size={13} text={support} />
      </Notice>
      <HelpModal visible={isHelpOpen} press={() => setHelpOpen(false)} />
    </FooterPage>
  );
}

export function PassportCheckFailed() {
  const dispatch = useAppDispatch();
  return (
    <CheckFailedView
      title={t('SignUp.DocumentCheckFailed.subtitle')}
      hints={t(platform.isPhone ? 'SignUp.DocumentCheckFailed.warning' : 'SignUp.PhotoCheck.idHints')}
      support={t('SignUp.DocumentCheckFailed.support')}
      onRetry={() => {
        dispatch(setDocumentCheckStatus(null));
        back();
      }}
    />
  );
}

export function SelfieCheckFailed() {
  const dispatch = useAppDispatch();
  const isCheckOpen = useAppSelector(identificationUuidSelector) !== null;
  return (
    <CheckFailedView
      title={t('SignUp.SelfieCheckFailed.subtitle')}
      hints={t(platform.isPhone ? 'SignUp.SelfieCheckFailed.warning' : 'SignUp.PhotoCheck.selfieHints')}
      support={t('SignUp.SelfieCheckFailed.contact')}
      onRetry={() => {
        dispatch(setSelfieCheckStatus(null));
        if (isCheckOpen) back();
        else navigate('passportCheck');
      }}
    />
  );
}
