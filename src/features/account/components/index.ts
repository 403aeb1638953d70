export { FormPage } from './FormPage';
export { EmailInput, PasswordInput } from './inputs';
export { LanguagePicker } from './LanguagePicker';
export { confirmRestart, languages } from './languages';
export { LoginForm } from './LoginForm';
export { LogoPage } from './LogoPage';
