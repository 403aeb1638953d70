import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { FooterPage, FullButton, Illustration, Notice, SecondaryFullButton, StepProgressBar } from '@/kit';

import type { Progress } from '../../components/progress';

interface SignUpSuccessViewProps {
  text: string;
  buttonText: string;
  onContinue: () => void;
  isLoading?: boolean;
  /** Without it the page offers no way home. */
  onGoHome?: () => void;
  progress?: Progress;
}

export function SignUpSuccessView(props: SignUpSuccessViewProps) {
  const { text, buttonText, onContinue, isLoading, onGoHome, progress } = props;
  return (
    <FooterPage
      header={progress && <StepProgressBar {...progress} />}
      footer={
        <>
          <FullButton gradient text={buttonText} isLoading={isLoading} onPress={onContinue} />
          {onGoHome && <SecondaryFullButton text={t('SignUp.FinalPage.goToHome')} onPress={onGoHome} />}
        </>
      }
    >
      <Notice
        visual={<Illustration source={currentTheme.registerSuccessImage} />}
        title={t('congratulation')}
        text={text}
      />
    </FooterPage>
  );
}
