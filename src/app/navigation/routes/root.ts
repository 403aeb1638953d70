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
      screen: async () => (await import('../screens')).account.Login,
    },
    resetPassword: {
      title: 'forgotPassword.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).account.ResetPassword,
    },
    resetPasswordConfirmation: {
      title: 'resetPassword',
      header: 'overContent',
      noBack: true,
      screen: withPasswordRating(async () => (await import('../screens')).account.ResetPasswordConfirmation),
    },
    resetPasswordConfirmationSuccess: {
      links: 'closed',
      title: 'resetPassword',
      header: 'overContent',
      screen: async () => (await import('../screens')).account.ResetPasswordConfirmationSuccess,
    },
  },
} as const;

const portaOutStack = {
  kind: 'stack',
  look: 'signedOut',
  initial: 'refused',
  routes: {
    accepted: { header: 'none', screen: async () => (await import('../screens')).lines.Accepted },
    refused: { header: 'none', screen: async () => (await import('../screens')).lines.Refused },
  },
} as const;

export const rootStack = {
  kind: 'stack',
  look: 'signedOut',
  initial: 'splashscreen',
  routes: {
    // Closed to links, as only the start-up leads on from the splash.
    splashscreen: { header: 'none', links: 'closed', readyScreen: SplashScreen },
    onboarding: {
      header: 'none',
      noSwipe: true,
      screen: async () => (await import('../screens')).account.Onboarding,
    },
    apptour: { header: 'none', screen: async () => (await import('../screens')).account.AppTour },
    welcome: {
      header: 'none',
      isAvailable: offersSims,
      screen: async () => (await import('../screens')).account.WelcomeScreen,
    },
    inAppWebView: { header: 'gradient', screen: async () => (await import('../screens')).InAppWebView },
    signUp: { header: 'none', noSwipe: true, navigator: signUpStack },
    activate: { header: 'none', noSwipe: true, navigator: activateStack },
    friendInvitation: {
      header: 'none',
      whiteHeader: true,
      screen: async () => (await import('../screens')).loyalty.FriendInvitation,
    },
    login: { header: 'none', navigator: loginStack },
    portaOut: { header: 'none', navigator: portaOutStack },
    connected: { header: 'none', noSwipe: true, navigator: dashboardStack },
    paymentFailed: {
      title: 'SelectPayment.paymentFailedTitle',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.PaymentFailed,
    },
    paymentFailedDuringCreditWallet: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.PaymentFailedDuringCreditWallet,
    },
    paymentPending: {
      title: 'SelectPayment.topupInProgressTitle',
      header: 'brand',
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('../screens')).payments.PaymentPending,
    },
    walletSuccess: {
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('../screens')).payments.SuccessWallet,
    },
    // For the help dialog of pages whose own navigator has no ticket form.
    reportIssue: {
      title: 'HelpCenter.reportIssue.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).help.ReportIssue,
    },
    myIssue: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).help.MyIssue,
    },
    issueDetail: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).help.IssueDetail,
    },
    communityCenter: {
      title: 'HelpCenter.community',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).help.CommunityCenter,
    },
    styleGuide: {
      header: 'overContent',
      isAvailable: hasDeveloperTools,
      screen: async () => (await import('../screens')).StyleGuide,
    },
    languageSelector: {
      title: 'languageSelectorTitle',
      header: 'brand',
      noSwipe: true,
      screen: async () => (await import('../screens')).account.LanguageSelector,
    },
  },
} as const;
