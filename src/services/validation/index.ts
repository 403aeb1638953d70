export { PasswordService } from './PasswordService';
export { ValidationService, type Verdict } from './ValidationService';
