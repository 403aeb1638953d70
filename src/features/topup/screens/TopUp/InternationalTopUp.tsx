import { InternationalHeader } from '@/features/dashboard/components';
import { t } from '@/i18n';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { TopUpPostRequestModal } from '../../components';
import {
  availableInternationalTopUpsSelector,
  iddCountrySelector,
  iddZoneSelector,
  paidTopUp,
  payForTopUps,
  selectedTopUpsSelector,
  topUp,
} from '../../state';
import { BuyButton } from '../parts/BuyButton';
import { useBasketBill } from '../parts/hooks';
import { VoucherRow } from '../parts/VoucherRow';
import { formatSelectedIDDPlan } from './iddPlan';
import { TopUp } from './TopUp';

/** Calls and texts to the countries of one zone. It has no confirmation page, and pays by itself. */
export function InternationalTopUp() {
  const dispatch = useAppDispatch();
  const groups = useAppSelector(availableInternationalTopUpsSelector);
  const selection = useAppSelector(selectedTopUpsSelector);
  const iddZone = useAppSelector(iddZoneSelector);
  const country = useAppSelector(iddCountrySelector);
  const isCheckingVoucher = useIsLoading('verifyPromotionCode');
  const { price, total } = useBasketBill();

  const zone = t('ChooseInternationalOptions.zone', { iddZone });
  // The lists rewrite the amounts of what they hand over, so those come from the offers themselves.
  const chosen = Object.values(groups).flatMap(offers => offers.filter(({ ouid }) => ouid in selection));
  const question = {
    text: t('ChooseInternationalOptions.confirmContent', { zone, plan: formatSelectedIDDPlan(chosen) }),
    cents: total,
    onConfirm: () =>
      dispatch(payForTopUps({ during: 'topUp', total, order: paidTopUp('idd'), orderAtOnce: topUp('idd') })),
  };

  return (
    <>
      <TopUp
        groups={groups}
        intro={!!iddZone && <InternationalHeader title={zone} roamingCountryId={country?.id} />}
        summary={{ label: t('ChooseInternationalOptions.title') }}
        controls={
          <>
            <VoucherRow />
            <BuyButton text={t('next')} disabled={price === 0 || isCheckingVoucher} question={question} />
          </>
        }
      />
      <TopUpPostRequestModal />
    </>
  );
}
