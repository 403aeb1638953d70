import { t } from '@/i18n';
import { GenericPostRequestModal } from '@/kit';

import { ModalSelectSubscriptionActivateComp } from './ModalSelectSubscriptionActivateComp';
import { PromoModal } from './PromoModal';
import { usePromotion } from './usePromotion';

/** A component of its own, so that only this is drawn again when the page loads. */
const Promotion = (props: { wasLoadedAhead: boolean }) => <PromoModal {...usePromotion(props)} />;

/** The dialogs that open over the dashboard without a tap. */
export function DashboardDialogs({ wasLoadedAhead }: { wasLoadedAhead: boolean }) {
  return (
    <>
      <Promotion wasLoadedAhead={wasLoadedAhead} />
      <GenericPostRequestModal
        loadingSelector="continueActivation"
        text={t('Dashboard.Orders.continueActivation.loading')}
      />
      <ModalSelectSubscriptionActivateComp />
    </>
  );
}
