import { useState } from 'react';

import { currentTheme } from '@/config/themes';
import { setDocumentCheckStatus, setSelfieCheckStatus } from '@/features/account/state';
import { t } from '@/i18n';
import {
  FooterPage,
  FullButton,
  Heading,
  HelpModal,
  IconRound,
  SecondaryFullButton,
  StepProgressBar,
  Text,
} from '@/kit';
import { back } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { CHECK_STEP, messageStyles } from './look';

interface CheckFailedViewProps {
  title: string;
  hints: string;
  support: string;
  onRetry: () => void;
}

function CheckFailedView({ title, hints, support, onRetry }: CheckFailedViewProps) {
  const [isHelpOpen, setHelpOpen] = useState(false);

  function retry() {
    onRetry();
    back();
  }

  return (
    <FooterPage
      header={<StepProgressBar {...CHECK_STEP} />}
      contentContainerStyle={messageStyles.centred}
      footer={
        <>
          <FullButton gradient text={t('retry')} onPress={retry} />
          <SecondaryFullButton text={t('getHelp')} onPress={() => setHelpOpen(true)} />
        </>
      }
    >
      <IconRound name="exclamation-mark" size={48} bgSize={96} bgColor={currentTheme.gray.border} />
      <Heading size={20} textAlign="center">
        {title}
      </Heading>
      <Text gray size={15} style={messageStyles.text}>
        {hints}
      </Text>
      <Text gray size={13} style={messageStyles.text}>
        {support}
      </Text>
      <HelpModal visible={isHelpOpen} press={() => setHelpOpen(false)} />
    </FooterPage>
  );
}

export function PassportCheckFailed() {
  const dispatch = useAppDispatch();
  return (
    <CheckFailedView
      title={t('SignUp.DocumentCheckFailed.subtitle')}
      hints={t('SignUp.DocumentCheckFailed.warning')}
      support={t('SignUp.DocumentCheckFailed.support')}
      onRetry={() => dispatch(setDocumentCheckStatus(null))}
    />
  );
}

export function SelfieCheckFailed() {
  const dispatch = useAppDispatch();
  return (
    <CheckFailedView
      title={t('SignUp.SelfieCheckFailed.subtitle')}
      hints={t('SignUp.SelfieCheckFailed.warning')}
      support={t('SignUp.SelfieCheckFailed.contact')}
      onRetry={() => dispatch(setSelfieCheckStatus(null))}
    />
  );
}
