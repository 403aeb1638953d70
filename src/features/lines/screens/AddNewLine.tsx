import { ActivationStart } from '@/features/activation/components';
import { t } from '@/i18n';
import { FooterPage, ListSelection } from '@/kit';
import { goToSignUp } from '@/services/navigation';
import { useAppDispatch, useIsLoading } from '@/services/store';

export function AddNewLine() {
  const dispatch = useAppDispatch();
  return (
    <FooterPage>
      <ListSelection
        title={t('signUp')}
        isLoading={useIsLoading('initSignUp')}
        onPress={() => dispatch(goToSignUp())}
      />
      <ActivationStart>
        {start => <ListSelection title={t('activateNew')} hideSeparator onPress={start} />}
      </ActivationStart>
    </FooterPage>
  );
}
