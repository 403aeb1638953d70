import { t } from '@/i18n';
import { GenericPostRequestModal } from '@/kit';

import { ModalSelectSubscriptionActivateComp } from './ModalSelectSubscriptionActivateComp';
import { PromoModal } from './PromoModal';
import { usePromotion } from './usePromotion';

/** Apart from the rest, since it follows the page's loads. */
const Promotion = (props: { wasLoadedAhead: boolean }) => <PromoModal {...usePromotion(props)} />;

/** What opens over the dashboard by itself. */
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
