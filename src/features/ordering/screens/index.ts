export { BillingAddress } from './BillingAddress';
export { SignUpSuccess, SignUpSuccessDuringActivate, SignUpSuccessDuringOrderSIM } from './SignUpSuccess';
export { ValidateEmail, ValidateEmailDuringActivate, ValidateEmailDuringOrderSIM } from './ValidateEmail';
