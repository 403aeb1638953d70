import { currentTheme } from '@/config/themes';
import { FinalPage } from '@/features/activation/components';
import { t } from '@/i18n';
import { resetToHome } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { useOrderOutcome } from './useOrderOutcome';

export function WellDone() {
  const dispatch = useAppDispatch();
  const outcome = useOrderOutcome();
  if (!outcome) return null;

  const { isLoading, error } = outcome;
  return (
    <FinalPage
      isLoading={isLoading}
      image={currentTheme.wellDoneImage}
      title={error?.title ?? t('SignUp.WellDone.welcome')}
      text={error?.title ? error.text : t('SignUp.WellDone.thanks')}
      goToDashboard={() => dispatch(resetToHome())}
    />
  );
}
