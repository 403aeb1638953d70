/*
 * Shows the rows for promo codes and bonuses in the states that their legends name. A legend lists
 * the states in the order of the rows below it, so the two have to change together.
 */
import { BonusDetailRow, PromoCodeRow } from '@/features/loyalty/components';

import { doNothing, Specimen } from '../Specimen';

/**
 * Shared by the applied code and the voucher, so that both rows describe the same reward.
 */
const description = 'Congratulations! Enjoy your RM8 OFF';

/**
 * The second and third bonus rows pass `onDelete` and the others don't, so the row can be compared
 * with and without it.
 */
export function BonusesSection() {
  return (
    <>
      <Specimen legend="PromoCodeRow: disabled, empty, checking, applied">
        <PromoCodeRow disabled onPress={doNothing} />
        <PromoCodeRow onPress={doNothing} />
        <PromoCodeRow isLoading onPress={doNothing} />
        <PromoCodeRow promotionCode="HORSE2026" promotionPrice={800} promotionLabel={description} onPress={doNothing} />
      </Specimen>
      <Specimen legend="BonusDetailRow: a bonus, a title alone, a voucher, an invalid one">
        <BonusDetailRow title="Activation Bonus 5 GB" subtitle="Added once your SIM is activated." />
        <BonusDetailRow title="Referral Promo Active" onDelete={doNothing} />
        <BonusDetailRow
          title="HORSE2026"
          subtitle={description}
          additionalSubtitle="Free 5GB"
          promotionPrice={800}
          onDelete={doNothing}
        />
        <BonusDetailRow isInvalid title="Referral Promo Invalid" subtitle="You can't use your own referral code." />
      </Specimen>
    </>
  );
}
