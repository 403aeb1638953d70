import { GenericPostRequestModal } from '@/kit';

import { ModalSelectSubscriptionActivateComp } from './ModalSelectSubscriptionActivateComp';

/** What opens over the dashboard by itself. */
export function DashboardDialogs() {
  return (
    <>
      <GenericPostRequestModal loadingSelector="unsuspendSuccess" />
      <ModalSelectSubscriptionActivateComp />
    </>
  );
}
