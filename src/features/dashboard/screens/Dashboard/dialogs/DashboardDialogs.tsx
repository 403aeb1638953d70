import { t } from '@/i18n';
import { GenericPostRequestModal } from '@/kit';

import { ModalSelectSubscriptionActivateComp } from './ModalSelectSubscriptionActivateComp';
import { PromoModal } from './PromoModal';
import { usePromotion } from './usePromotion';

/** What opens over the dashboard by itself. */
export function DashboardDialogs() {
  return (
    <>
      <PromoModal {...usePromotion()} />
      <GenericPostRequestModal loadingSelector="unsuspendSuccess" />
      <GenericPostRequestModal
        loadingSelector="continueActivation"
        text={t('Dashboard.Orders.continueActivation.loading')}
      />
      <ModalSelectSubscriptionActivateComp />
    </>
  );
}
