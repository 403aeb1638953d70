import { SplashScreen } from '@/features/account/screens/SplashScreen';
import { hasDeveloperTools, offersSims } from '@/services/switches';

import { activateStack } from './activate';
import { dashboardStack } from './connected';
import { signUpStack } from './signUp';
import { withPasswordRating } from './withPasswordRating';

const loginStack = {
  kind: 'stack',
  look: 'signedOut',
  initial: 'auth',
  routes: {
    auth: {
      header: 'overContent',
      noBack: !offersSims(),
      blackBack: true,
      screen: async () => (await import('@/features/account/screens')).Login,
    },
    resetPassword: {
      title: 'forgotPassword.title',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).ResetPassword,
    },
    resetPasswordConfirmation: {
      title: 'resetPassword',
      header: 'overContent',
      noBack: true,
      screen: withPasswordRating(async () => (await import('@/features/account/screens')).ResetPasswordConfirmation),
    },
    resetPasswordConfirmationSuccess: {
      links: 'closed',
      title: 'resetPassword',
      header: 'overContent',
      screen: async () => (await import('@/features/account/screens')).ResetPasswordConfirmationSuccess,
    },
  },
} as const;

const portaOutStack = {
  kind: 'stack',
  look: 'signedOut',
  initial: 'refused',
  routes: {
    accepted: { header: 'none', screen: async () => (await import('@/features/lines/screens')).Accepted },
    refused: { header: 'none', screen: async () => (await import('@/features/lines/screens')).Refused },
  },
} as const;

export const rootStack = {
  kind: 'stack',
  look: 'signedOut',
  initial: 'splashscreen',
  routes: {
    // Nothing leads away from the splash once the start-up is over.
    splashscreen: { header: 'none', links: 'closed', readyScreen: SplashScreen },
    onboarding: {
      header: 'none',
      noSwipe: true,
      screen: async () => (await import('@/features/account/screens')).Onboarding,
    },
    apptour: { header: 'none', screen: async () => (await import('@/features/account/screens')).AppTour },
    welcome: { header: 'none', screen: async () => (await import('@/features/account/screens')).WelcomeScreen },
    inAppWebView: { header: 'gradient', screen: async () => (await import('@/kit/layout/InAppWebView')).InAppWebView },
    signUp: { header: 'none', navigator: signUpStack },
    activate: { header: 'none', navigator: activateStack },
    friendInvitation: { header: 'none' },
    login: { header: 'none', navigator: loginStack },
    portaOut: { header: 'none', navigator: portaOutStack },
    connected: { header: 'none', noSwipe: true, navigator: dashboardStack },
    paymentFailed: {
      title: 'SelectPayment.paymentFailedTitle',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).PaymentFailed,
    },
    paymentFailedDuringCreditWallet: {
      title: 'SelectPayment.paymentFailedTitle',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).PaymentFailedDuringCreditWallet,
    },
    paymentPending: {
      title: 'SelectPayment.topupInProgressTitle',
      header: 'brand',
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).PaymentPending,
    },
    walletSuccess: { header: 'gradient', links: 'closed' },
    // For the help dialog of pages whose own navigator has no ticket form.
    reportIssue: {
      title: 'HelpCenter.reportIssue.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/help/screens')).ReportIssue,
    },
    myIssue: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/help/screens')).MyIssue,
    },
    issueDetail: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/help/screens')).IssueDetail,
    },
    styleGuide: {
      header: 'overContent',
      isAvailable: hasDeveloperTools,
      screen: async () => (await import('../../devtools/StyleGuide')).StyleGuide,
    },
    languageSelector: {
      title: 'languageSelectorTitle',
      header: 'brand',
      noSwipe: true,
      screen: async () => (await import('@/features/account/screens')).LanguageSelector,
    },
  },
} as const;
