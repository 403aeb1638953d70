import { useIsFocused } from '@react-navigation/native';

import { t } from '@/i18n';
import { GenericPostRequestModal } from '@/kit';

import { ModalSelectSubscriptionActivateComp } from './ModalSelectSubscriptionActivateComp';
import { PromoModal } from './PromoModal';
import { usePromotion } from './usePromotion';

/** What opens over the dashboard by itself. */
export function DashboardDialogs() {
  const promotion = usePromotion();
  // A link may have opened another page above the dashboard.
  const isFocused = useIsFocused();
  return (
    <>
      <PromoModal {...promotion} visible={promotion.visible && isFocused} />
      <GenericPostRequestModal loadingSelector="unsuspendSuccess" />
      <GenericPostRequestModal
        loadingSelector="continueActivation"
        text={t('Dashboard.Orders.continueActivation.loading')}
      />
      <ModalSelectSubscriptionActivateComp />
    </>
  );
}
