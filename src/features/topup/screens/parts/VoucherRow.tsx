import { PromoCodeInput, PromotionCodeDetails } from '@/features/loyalty/components';
import { promotionCodeSelector } from '@/features/loyalty/state';
import { useAppSelector } from '@/services/store';

import { selectedOffersSelector } from '../../state';
import { useBasketBill } from './hooks';

/** A code is checked against the basket, so the row waits for a choice. */
export function VoucherRow() {
  const isEmpty = useAppSelector(selectedOffersSelector).length === 0;
  const code = useAppSelector(promotionCodeSelector);
  const { discount } = useBasketBill();
  return (
    <>
      <PromoCodeInput category="TOPUP" disabled={isEmpty} />
      {/* Without the description, which the row has just given: the foot of the page is tall enough. */}
      {!!code && <PromotionCodeDetails code={code} promotionPrice={discount} />}
    </>
  );
}
