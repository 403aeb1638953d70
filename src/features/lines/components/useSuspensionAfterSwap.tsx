import { useState, type ReactNode } from 'react';

import { currentSubscriptionSelector, lineStateOf } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { SecondaryFullButton } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { UnsuspendDialog } from './UnsuspendDialog';

function UnsuspendButton({ line }: { line: FormattedSubscription }) {
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <SecondaryFullButton text={t('Dashboard.SuspensionStatus.unsuspendButton')} onPress={() => setAsking(true)} />
      <UnsuspendDialog line={line} opened={isAsking} onClose={() => setAsking(false)} />
    </>
  );
}

/**
 * For the result page of a SIM swap, as a new SIM doesn't end a suspension. Returns undefined if the current line isn't
 * suspended.
 */
export function useSuspensionAfterSwap(): { text: string; button: ReactNode } | undefined {
  const line = useAppSelector(currentSubscriptionSelector);
  switch (line && lineStateOf(line)) {
    case 'suspendedByCustomer':
      return { text: t('SignUp.SwapSim.stillSuspended'), button: line && <UnsuspendButton line={line} /> };
    case 'suspendedByAgent':
      return {
        text: t('SignUp.SwapSim.stillSuspendedByAgent'),
        button: (
          <SecondaryFullButton
            text={t('Dashboard.SuspensionStatus.suspendedByAgentButton')}
            onPress={() => navigate('connected', { screen: 'tabs', params: { screen: 'helpCenter' } })}
          />
        ),
      };
  }
}
