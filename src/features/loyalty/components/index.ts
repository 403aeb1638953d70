export { BonusDetails } from './bonuses/BonusDetails';
export { BonusDetailRow } from './bonuses/BonusDetailRow';
export { AppliedPromotion, PromotionCodeDetails } from './bonuses/PromotionCodeDetails';
export { PromoCodeInput, PromoCodeInputChangePlanModeOff, PromoCodeRow } from './PromoCodeInput';
