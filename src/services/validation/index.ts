export { PasswordService } from './PasswordService';
export { ValidationService } from './ValidationService';
