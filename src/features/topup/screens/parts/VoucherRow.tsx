import { AppliedPromotion, PromoCodeInput } from '@/features/loyalty/components';
import { useAppSelector } from '@/services/store';

import { selectedOffersSelector } from '../../state';

/** A code is checked against the basket, so the row waits for a choice. */
export function VoucherRow() {
  const isEmpty = useAppSelector(selectedOffersSelector).length === 0;
  return (
    <>
      <PromoCodeInput disabled={isEmpty} />
      <AppliedPromotion />
    </>
  );
}
