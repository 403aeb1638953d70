export * from './bonuses/actions';
export * from './bonuses/reducer';
export * from './bonuses/selectors';
export * from './loyalty/actions';
export * from './signUpBonus/actions';
export { amountOff } from './signUpBonus/describePromotion';
export * from './signUpBonus/promotion';

// Last, since these import other features, whose reducers may need the actions above.
export { bonusesSaga, fetchReferralBonusesSaga } from './bonuses/saga';
export * from './loyalty/reducer';
export * from './loyalty/saga';
export * from './loyalty/selectors';
export * from './rewards';
export * from './signUpBonus/reducer';
export { handleGodfatherValidityErrors, isGodfatherError } from './signUpBonus/referral';
export { promotionSaga } from './signUpBonus/saga';
export * from './signUpBonus/selectors';
export { hasReferralForm } from './signUpBonus/promotionCode';
