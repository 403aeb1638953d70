export { PasswordService, type StrengthIndicators } from './PasswordService';
export { ValidationService, type AddressFieldOptions, type Verdict } from './ValidationService';
