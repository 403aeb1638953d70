export { BillingAddress } from './BillingAddress';
export { ChooseNumber, ChooseNumberDuringActivate } from './ChooseNumber';
export { ConfirmPlanDuringActivate } from './ConfirmPlan/ConfirmPlanDuringActivate';
export { SignUpSuccess, SignUpSuccessDuringActivate, SignUpSuccessDuringOrderSIM } from './SignUpSuccess';
export { ValidateEmail, ValidateEmailDuringActivate, ValidateEmailDuringOrderSIM } from './ValidateEmail';
