export { FormPage } from './FormPage';
export { EmailInput, PasswordInput } from './inputs';
export { LanguagePicker } from './LanguagePicker';
export { LoginForm } from './LoginForm';
export { LogoPage } from './LogoPage';
