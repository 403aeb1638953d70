export { Login, LoginDuringOrderSIM, LoginDuringSignUp } from './Login';
export { Onboarding } from './Onboarding/Onboarding';
export { WelcomeScreen } from './WelcomeScreen';
