import { isLoggedInSelector } from '@/features/account/state';
import { ActivationBackGuard } from '@/features/activation/components';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { useActivationSteps } from '../../components/useActivationSteps';
import { goToNextActivationPage, signUpOrderRequiredLoginSelector } from '../../state';
import { ChooseNumberView } from './ChooseNumberView';

export function ChooseNumber() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return (
    <ChooseNumberView
      progress={{ step: 1, total: useAppSelector(signUpOrderRequiredLoginSelector) ? 4 : 3 }}
      goToNextPage={() => navigate(isLoggedIn ? 'deliveryMap' : 'createAccountDuringOrderSIM')}
    />
  );
}

export function ChooseNumberDuringActivate() {
  const dispatch = useAppDispatch();
  return (
    <ChooseNumberView
      progress={{ step: 3, total: useActivationSteps() }}
      goToNextPage={() => dispatch(goToNextActivationPage())}
    >
      <ActivationBackGuard />
    </ChooseNumberView>
  );
}
