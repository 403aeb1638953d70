/*
 * Turns a promotion code into a benefit row, either for the code just applied or for one the
 * caller passes in. Titles and details come from labels kept per code, with the code itself as the
 * fallback title. Confirming the removal clears the promotion in the store.
 */
import { has, t } from '@/i18n';
import { useAppSelector } from '@/services/store';

import { promotionCodeSelector, promotionDescriptionLabelSelector, setPromotion } from '../../state';
import { BonusDetailRow, type BonusDetailRowProps } from './BonusDetailRow';
import { useRemoval } from './useRemoval';

interface PromotionCodeDetailsProps extends Omit<BonusDetailRowProps, 'title' | 'subtitle' | 'onDelete'> {
  code: string;
  customSubtitle?: string;
}

export function PromotionCodeDetails({ code, customSubtitle, ...row }: PromotionCodeDetailsProps) {
  // Label keys hold the code in upper case: "summer" looks up `promotion.SUMMER.title`, and
  // without that label the title is "SUMMER".
  const ownText = (name: string) => {
    const key = `promotion.${code.toUpperCase()}.${name}`;
    return has(key) ? t(key) : undefined;
  };
  return (
    <BonusDetailRow
      {...row}
      title={ownText('title') || code.toUpperCase()}
      subtitle={customSubtitle || ownText('detail')}
      onDelete={useRemoval(setPromotion(null))}
    />
  );
}

/** The applied code, if there is one. The bill around this row shows the discount. */
export function AppliedPromotion() {
  const code = useAppSelector(promotionCodeSelector);
  const description = useAppSelector(promotionDescriptionLabelSelector);
  if (!code) return null;

  return (
    <PromotionCodeDetails
      code={code}
      customSubtitle={description}
      additionalSubtitle={code === 'BOOST1A_ACT' ? t('catalog.BOOST1A_ACT') : undefined}
    />
  );
}
