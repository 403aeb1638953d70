export * from './continueActivation/actions';
export * from './continueActivation/ContinueActivationStorage';
export * from './continueActivation/reducer';
export * from './continueActivation/selectors';
export * from './simCardScan/actions';
export * from './simCardScan/reducer';
export * from './simCardScan/selectors';
export * from './identifications/actions';
export * from './identifications/reducer';
export * from './identifications/selectors';

// Last, since workers import other features, whose reducers may need the actions above.
export { clearContinueActivationCheckpointSaga, continueActivationSaga } from './continueActivation/saga';
export { activationCodeSelector } from './continueActivation/save';
export { customerDuringActivateSaga } from './customer/saga';
export { activateSimCall, isActivationCompleteSelector } from './activation/activateSimCall';
export { activateSimSaga, type ActivationOutcome } from './activation/activateSimSaga';
export { installEsimSaga } from './activation/installEsimSaga';
export * from './activation/line';
export { goToNextActivationPageSaga, openActivationPage } from './activation/router';
export { setActivationPurpose, startActivation, type ActivationPurpose } from './activation/startActivation';
export { getCustomerOfferSaga } from './customer/offer';
export { acceptFreeESim, acceptSimCard, simCardSaga } from './simCardScan/saga';
export * from './activation/checkout';
