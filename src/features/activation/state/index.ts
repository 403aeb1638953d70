export * from './continueActivation/actions';
export * from './continueActivation/reducer';
export * from './continueActivation/selectors';

// Last, since workers import other features, whose reducers may need the actions above.
export { clearContinueActivationCheckpointSaga, continueActivationSaga } from './continueActivation/saga';
export { customerSaga, fetchCustomerSaga } from './customer/saga';
export { goToNextActivationPageSaga } from './goToNextActivationPageSaga';
