import { platform } from '@/config/platform';

import { withPasswordRating } from './withPasswordRating';

/** The web build has neither the inbox nor the news. */
const onPhones = () => platform.isPhone;

const tabStack = {
  kind: 'tabs',
  initial: 'dashboard',
  routes: {
    dashboard: {
      title: 'home',
      glyph: 'home',
      navigator: {
        kind: 'stack',
        look: 'signedIn',
        initial: 'home',
        routes: {
          home: {
            header: 'none',
            noSwipe: true,
            screen: async () => (await import('../screens')).dashboard.Dashboard,
          },
        },
      },
    },
    payments: {
      title: 'payment',
      glyph: 'wallet',
      navigator: {
        kind: 'stack',
        look: 'signedIn',
        initial: 'payments',
        routes: {
          payments: {
            title: 'payment',
            header: 'coloured',
            noBack: true,
            screen: async () => (await import('../screens')).payments.Payments,
          },
        },
      },
    },
    helpCenter: {
      title: 'help',
      glyph: 'help-bubble',
      navigator: {
        kind: 'stack',
        look: 'signedIn',
        initial: 'helpCenter',
        routes: {
          helpCenter: {
            title: 'help',
            header: 'coloured',
            noBack: true,
            screen: async () => (await import('../screens')).help.HelpCenter,
          },
        },
      },
    },
    profile: {
      title: 'account.title',
      glyph: 'user',
      navigator: {
        kind: 'stack',
        look: 'signedIn',
        initial: 'profile',
        routes: {
          profile: {
            title: 'account.title',
            header: 'coloured',
            noBack: true,
            screen: async () => (await import('../screens')).account.Profile,
          },
        },
      },
    },
  },
} as const;

export const dashboardStack = {
  kind: 'stack',
  look: 'signedIn',
  initial: 'tabs',
  routes: {
    newPaymentMean: {
      title: 'SelectPayment.creditCardPaypal',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.NewPaymentMean,
    },
    newPaymentMeanCreditWallet: {
      title: 'SelectPayment.creditCardPaypal',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.NewPaymentMeanCreditWallet,
    },
    newPaymentMeanTopUp: {
      title: 'SelectPayment.creditCardPaypal',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.NewPaymentMeanTopUp,
    },
    newPaymentMeanRoaming: {
      title: 'SelectPayment.creditCardPaypal',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.NewPaymentMeanRoaming,
    },
    newPaymentMeanTurnBackOn: {
      title: 'SelectPayment.creditCardPaypal',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.NewPaymentMeanTurnBackOn,
    },
    orders: {
      title: 'Dashboard.Orders.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.Orders,
    },
    orderDetails: {
      title: 'Dashboard.Orders.title',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('../screens')).lines.OrderDetails,
    },
    inviteFriend: {
      title: 'Dashboard.InviteFriend.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).loyalty.InviteFriend,
    },
    lostAndStolen: {
      title: 'LineSelector.suspendLostSIM',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.LostAndStolen,
    },
    pickLineToSuspend: {
      title: 'Dashboard.LostAndStolen.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.PickLineToSuspend,
    },
    pickLineToTerminate: {
      title: 'Dashboard.LineTermination.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.PickLineToTerminate,
    },
    lineTermination: {
      title: 'Dashboard.LineTermination.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.LineTermination,
    },
    suspendSuccess: {
      title: 'LineSelector.suspendLostSIM',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('../screens')).lines.SuspendSuccess,
    },
    unsuspendSuccess: {
      title: 'Dashboard.Unsuspension.title',
      links: 'closed',
      header: 'gradient',
      noBack: true,
      screen: async () => (await import('../screens')).lines.UnsuspendSuccess,
    },
    terminateSuccess: {
      title: 'Dashboard.LineTermination.title',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('../screens')).lines.TerminateSuccess,
    },
    myWallet: {
      title: 'Dashboard.MyWallet.title',
      header: 'standard',
      screen: async () => (await import('../screens')).payments.MyWallet,
    },
    inAppWebView: { header: 'gradient', screen: async () => (await import('../screens')).InAppWebView },
    creditWalletTopup: {
      title: 'Dashboard.CreditWalletTopup.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).payments.CreditWalletTopup,
    },
    selectPaymentDuringCreditWallet: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.SelectPaymentDuringCreditWallet,
    },
    selectPaymentDuringTopUp: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.SelectPaymentDuringTopUp,
    },
    selectPaymentDuringPowerPass: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.SelectPaymentDuringPowerPass,
    },
    selectPaymentDuringRoaming: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.SelectPaymentDuringRoaming,
    },
    yourPlan: {
      title: 'Dashboard.Plan.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.YourPlan,
    },
    preSelectPlanDuringChangePlan: {
      title: 'PlanSelection.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.PreSelectPlanDuringChangePlan,
    },
    recommendedPlanDuringChangePlan: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.RecommendedPlansDuringChangePlan,
    },
    changePlan: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.ChangePlan,
    },
    editChangePlan: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.ChangePlan,
    },
    changePlanSelectAddOn: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.ChangePlanAddOn,
    },
    customiseValidityDuringChangePlan: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.CustomiseValidityDuringChangePlan,
    },
    customiseValidityDuringChangePlanModeOff: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.CustomiseValidityDuringChangePlanModeOff,
    },
    preSelectPlanDuringChangePlanModeOff: {
      title: 'PlanSelection.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.PreSelectPlanDuringChangePlanModeOff,
    },
    recommendedPlanDuringChangePlanModeOff: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.RecommendedPlansDuringChangePlanModeOff,
    },
    changePlanDuringModeOff: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.ChangePlanDuringModeOff,
    },
    changePlanSelectAddOnModeOff: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.ChangePlanAddOnModeOff,
    },
    changePlanFail: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).plans.ChangePlanFail,
    },
    selectPlan: {
      title: 'changePlan',
      header: 'standard',
      screen: async () => (await import('../screens')).plans.ChangePlan,
    },
    selectPlanModeOff: {
      title: 'changePlan',
      header: 'standard',
      screen: async () => (await import('../screens')).plans.ChangePlanDuringModeOff,
    },
    selectPaymentDuringTurnBackOn: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.SelectPaymentDuringTurnBackOn,
    },
    changePlanConfirmation: {
      title: 'changePlan',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).plans.ChangePlanConfirmation,
    },
    changePlanConfirmationModeOff: {
      title: 'confirmYourPlan',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).plans.ChangePlanConfirmationModeOff,
    },
    selectPlanConfirmation: {
      title: 'selectPlan',
      header: 'standard',
      links: 'closed',
      screen: async () => (await import('../screens')).plans.ChangePlanConfirmation,
    },
    payments: {
      title: 'payments',
      header: 'coloured',
      screen: async () => (await import('../screens')).payments.Payments,
    },
    managePayments: {
      title: 'Dashboard.managePayment.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).payments.ManagePayment,
    },
    paymentsList: {
      title: 'transactionHistory',
      header: 'gradient',
      screen: async () => (await import('../screens')).payments.PaymentsList,
    },
    paymentsDetails: {
      title: 'transactionHistory',
      header: 'gradient',
      screen: async () => (await import('../screens')).payments.PaymentsDetails,
    },
    cardRegistrationIssue: {
      title: 'SignUp.RegisterPaymentDetails.titleFailed',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.CardRegistrationIssue,
    },
    changePassword: {
      title: 'security',
      header: 'gradient',
      screen: withPasswordRating(async () => (await import('../screens')).account.ChangePassword),
    },
    changePasswordSuccess: {
      title: 'changePasswordSuccess.title',
      links: 'closed',
      header: 'gradient',
      noBack: true,
      noSwipe: true,
      screen: async () => (await import('../screens')).account.ChangePasswordSuccess,
    },
    languageSelector: {
      title: 'languageSelectorTitle',
      header: 'gradient',
      screen: async () => (await import('../screens')).account.LanguageSelector,
    },
    lineSelector: {
      title: 'lineSelectorTitle',
      header: 'coloured',
      screen: async () => (await import('../screens')).lines.LineSelector,
    },
    addNewLine: {
      title: 'Dashboard.AddNewLine.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.AddNewLine,
    },
    simReplacement: {
      title: 'Dashboard.SimReplacement.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).lines.SimReplacement,
    },
    booster: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.Booster,
    },
    addonsBooster: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.AddonsBooster,
    },
    topUp: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.PromoTabsContainer,
    },
    topUpConfirmation: {
      title: 'booster.title',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('../screens')).topup.TopUpConfirmation,
    },
    topUpHotspot: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.TopUpHotspot,
    },
    international: {
      title: 'Dashboard.roamingidd',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.International,
    },
    noInternationalOffer: {
      title: 'NoInternationalOffer.title',
      header: 'standard',
      screen: async () => (await import('../screens')).topup.NoInternationalOffer,
    },
    chooseInternationalOptions: {
      title: 'ChooseInternationalOptions.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).topup.InternationalTopUp,
    },
    roamingOffer: {
      title: 'RoamingOffer.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.RoamingOffer,
    },
    selectIDDCountry: {
      title: 'SelectIDDCountry.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.SelectIDDCountry,
    },
    selectRoamingCountry: {
      title: 'SelectRoamingCountry.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.SelectRoamingCountry,
    },
    powerPass: {
      title: 'Sachet.powerPass',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.PowerPass,
    },
    rewards: {
      title: 'rewards.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).loyalty.Rewards,
    },
    loyaltyPoints: {
      title: 'LoyaltyPoints.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).loyalty.LoyaltyPoints,
    },
    rewardsSelectLine: {
      title: 'rewards.selectLineTitle',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).loyalty.RewardsSelectLine,
    },
    rewardsSelectAddOn: {
      title: 'rewards.addOnTitle',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).loyalty.RewardsSelectAddOn,
    },
    rewardsSelectPass: {
      title: 'rewards.bundleTitle',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).loyalty.RewardsSelectPass,
    },
    rewardsFailed: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).loyalty.RewardsFailed,
    },
    notifications: {
      title: 'Dashboard.Notifications.title',
      header: 'gradient',
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).help.Notifications,
    },
    notificationDetails: {
      title: 'Dashboard.Notifications.title',
      header: 'gradient',
      links: 'noParams',
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).help.NotificationDetail,
    },
    settings: {
      title: 'account.settings',
      header: 'gradient',
      screen: async () => (await import('../screens')).account.Settings,
    },
    vouchers: {
      title: 'account.vouchers',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.Vouchers,
    },
    voucherTerms: {
      title: 'account.vouchers',
      header: 'gradient',
      screen: async () => (await import('../screens')).topup.VoucherTerms,
    },
    pushNotification: {
      title: 'account.pushNotification',
      header: 'gradient',
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).account.PushNotification,
    },
    timeline: {
      title: 'account.activity',
      header: 'gradient',
      screen: async () => (await import('../screens')).dashboard.Timeline,
    },
    whatsNewList: {
      title: 'Dashboard.WhatsNew.title',
      header: 'gradient',
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).dashboard.WhatsNewList,
    },
    whatsNewDetails: {
      title: 'Dashboard.WhatsNew.title',
      header: 'overContent',
      whiteHeader: true,
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).dashboard.WhatsNewDetails,
    },
    dealsList: {
      title: 'Dashboard.Deals.title',
      header: 'gradient',
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).dashboard.DealsList,
    },
    dealsDetails: {
      title: 'Dashboard.Deals.title',
      header: 'overContent',
      whiteHeader: true,
      isAvailable: onPhones,
      screen: async () => (await import('../screens')).dashboard.DealsDetails,
    },
    articlesList: {
      title: 'HelpCenter.faq.faqs',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('../screens')).help.ArticlesList,
    },
    articlesDetails: {
      title: 'HelpCenter.faq.faqs',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('../screens')).help.ArticlesDetails,
    },
    communityCenter: {
      title: 'HelpCenter.community',
      header: 'gradient',
      screen: async () => (await import('../screens')).help.CommunityCenter,
    },
    reportIssue: {
      title: 'HelpCenter.reportIssue.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).help.ReportIssue,
    },
    reportIssueDeleteAccount: {
      links: 'closed',
      title: 'deleteAccount.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).help.ReportIssueDeleteAccount,
    },
    myIssue: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).help.MyIssue,
    },
    issueDetail: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('../screens')).help.IssueDetail,
    },
    knowledgeBase: {
      title: 'help',
      header: 'coloured',
      screen: async () => (await import('../screens')).help.HelpCenter,
    },
    points: {
      title: 'points.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).loyalty.Points,
    },
    deleteAccount: {
      title: 'deleteAccount.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).account.DeleteAccount,
    },
    deleteAccountSuccess: {
      title: 'deleteAccount.title',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('../screens')).lines.DeleteAccountSuccess,
    },
    tabs: { header: 'none', navigator: tabStack },
  },
} as const;
