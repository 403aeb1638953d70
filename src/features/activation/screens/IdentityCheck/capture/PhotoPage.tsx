import { currentTheme } from '@/config/themes';
import type { Picture } from '@/device/phone/camera/cameraTypes';
import { useActivationProgress } from '@/features/ordering/components';
import { t } from '@/i18n';
import { FooterPage, FullButton, Illustration, Notice, SecondaryFullButton, StepProgressBar } from '@/kit';
import { useIsLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { ChosenPhoto, useChosenPhoto } from '../../chosenPhoto';
import type { CaptureOptions } from './useCapture';

interface PhotoPageProps extends Pick<CaptureOptions, 'prepare' | 'send' | 'check'> {
  title: string;
  hints: string;
}

/** For the web build, which has no live camera. Shows the photo that the customer has chosen, and sends all of it. */
export function PhotoPage({ prepare, send, check, title, hints }: PhotoPageProps) {
  const isChecking = useIsLoading(check);
  const { photo, choose } = useChosenPhoto();

  async function submit(picture: Picture) {
    try {
      send(await prepare(picture));
    } catch {
      Toast.showError(t('SignUp.PhotoCheck.unreadable'));
    }
  }

  return (
    <FooterPage
      header={<StepProgressBar {...useActivationProgress('identity')} />}
      footer={
        photo ? (
          <>
            <FullButton
              gradient
              text={t('SignUp.DocumentCheck.submitPhoto')}
              isLoading={isChecking}
              onPress={() => void submit(photo)}
            />
            <SecondaryFullButton
              text={t('SignUp.PhotoCheck.chooseAnother')}
              disabled={isChecking}
              onPress={() => void choose()}
            />
          </>
        ) : (
          <FullButton gradient text={t('SignUp.PhotoCheck.choose')} onPress={() => void choose()} />
        )
      }
    >
      <Notice
        visual={photo ? <ChosenPhoto photo={photo} /> : <Illustration source={currentTheme.identityCheckImage} />}
        title={title}
        text={hints}
      />
    </FooterPage>
  );
}
