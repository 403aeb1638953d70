export { BillingAddress } from './BillingAddress';
export { PassportCheck } from './capture/PassportCheck';
export { SelfieCheck } from './capture/SelfieCheck';
export { PassportCheckFailed, SelfieCheckFailed } from './CheckFailed';
export { IdentityRequirements, IdentityRequirementsDuringSimSwap } from './IdentityRequirements';
export { ConfirmPersonalInfo } from './PersonalInfo/ConfirmPersonalInfo';
export { IdVerificationInProgress, IdVerificationInProgressDuringSIMSwap } from './waiting';
