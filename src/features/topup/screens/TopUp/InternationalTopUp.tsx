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

/** Sells calls and texts to the countries of one zone. The customer buys here, without a confirmation page. */
export function InternationalTopUp() {
  const dispatch = useAppDispatch();
  const groups = useAppSelector(availableInternationalTopUpsSelector);
  const selection = useAppSelector(selectedTopUpsSelector);
  const iddZone = useAppSelector(iddZoneSelector);
  const country = useAppSelector(iddCountrySelector);
  const isCheckingVoucher = useIsLoading('verifyPromotionCode');
  const { price, total } = useBasketBill();

  const zone = t('ChooseInternationalOptions.zone', { iddZone });
  // Read the amounts from the offers, because the lists change them in the selection.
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
