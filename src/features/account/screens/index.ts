export { Login, LoginDuringOrderSIM, LoginDuringSignUp } from './Login';
export { Onboarding } from './Onboarding/Onboarding';
export { WelcomeScreen } from './WelcomeScreen';
export { ChangePassword } from './Passwords/ChangePassword';
export { ResetPassword } from './Passwords/ResetPassword';
export { ResetPasswordConfirmation } from './Passwords/ResetPasswordConfirmation';
export { Profile } from './Profile/Profile';
export { ChangePasswordSuccess, ResetPasswordConfirmationSuccess } from './Passwords/results';
