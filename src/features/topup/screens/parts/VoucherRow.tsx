import { PromoCodeInput, PromotionCodeDetails } from '@/features/loyalty/components';
import { promotionCodeSelector } from '@/features/loyalty/state';
import { useAppSelector } from '@/services/store';

import { selectedOffersSelector } from '../../state';
import { useBasketBill } from './hooks';

/** The platform checks a code against the basket, so the row is disabled while the basket is empty. */
export function VoucherRow() {
  const isEmpty = useAppSelector(selectedOffersSelector).length === 0;
  const code = useAppSelector(promotionCodeSelector);
  const { discount } = useBasketBill();
  return (
    <>
      <PromoCodeInput category="TOPUP" disabled={isEmpty} />
      {/* Without the voucher's description, which the row above shows already. */}
      {!!code && <PromotionCodeDetails code={code} promotionPrice={discount} />}
    </>
  );
}
