import { withPasswordRating } from './withPasswordRating';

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
            screen: async () => (await import('@/features/dashboard/screens')).Dashboard,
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
        routes: { payments: { title: 'payment', header: 'coloured', noBack: true } },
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
            screen: async () => (await import('@/features/help/screens')).HelpCenter,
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
            screen: async () => (await import('@/features/account/screens')).Profile,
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
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).NewPaymentMean,
    },
    newPaymentMeanCreditWallet: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).NewPaymentMeanCreditWallet,
    },
    newPaymentMeanTopUp: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).NewPaymentMeanTopUp,
    },
    newPaymentMeanRoaming: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).NewPaymentMeanRoaming,
    },
    newPaymentMeanTurnBackOn: {
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).NewPaymentMeanTurnBackOn,
    },
    orders: {
      title: 'Dashboard.Orders.title',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).Orders,
    },
    orderDetails: {
      title: 'Dashboard.Orders.title',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('@/features/lines/screens')).OrderDetails,
    },
    inviteFriend: { title: 'Dashboard.InviteFriend.title', header: 'gradient' },
    lostAndStolen: {
      title: 'LineSelector.suspendLostSIM',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).LostAndStolen,
    },
    pickLineToSuspend: {
      title: 'Dashboard.LostAndStolen.title',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).PickLineToSuspend,
    },
    pickLineToTerminate: {
      title: 'Dashboard.LineTermination.title',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).PickLineToTerminate,
    },
    lineTermination: {
      title: 'Dashboard.LineTermination.title',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).LineTermination,
    },
    suspendSuccess: {
      title: 'LineSelector.suspendLostSIM',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('@/features/lines/screens')).SuspendSuccess,
    },
    unsuspendSuccess: {
      title: 'Dashboard.Unsuspension.title',
      links: 'closed',
      header: 'gradient',
      noBack: true,
      screen: async () => (await import('@/features/lines/screens')).UnsuspendSuccess,
    },
    terminateSuccess: {
      title: 'Dashboard.LineTermination.title',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('@/features/lines/screens')).TerminateSuccess,
    },
    myWallet: { header: 'standard' },
    inAppWebView: { header: 'gradient', screen: async () => (await import('@/kit/layout/InAppWebView')).InAppWebView },
    creditWalletTopup: {
      title: 'Dashboard.CreditWalletTopup.title',
      header: 'gradient',
      screen: async () => (await import('@/features/payments/screens')).CreditWalletTopup,
    },
    selectPaymentDuringCreditWallet: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).SelectPaymentDuringCreditWallet,
    },
    selectPaymentDuringTopUp: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).SelectPaymentDuringTopUp,
    },
    selectPaymentDuringPowerPass: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).SelectPaymentDuringPowerPass,
    },
    selectPaymentDuringRoaming: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).SelectPaymentDuringRoaming,
    },
    yourPlan: {
      title: 'Dashboard.Plan.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).YourPlan,
    },
    preSelectPlanDuringChangePlan: {
      title: 'PlanSelection.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).PreSelectPlanDuringChangePlan,
    },
    recommendedPlanDuringChangePlan: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).RecommendedPlansDuringChangePlan,
    },
    changePlan: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlan,
    },
    editChangePlan: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlan,
    },
    changePlanSelectAddOn: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanAddOn,
    },
    customiseValidityDuringChangePlan: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).CustomiseValidityDuringChangePlan,
    },
    customiseValidityDuringChangePlanModeOff: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).CustomiseValidityDuringChangePlanModeOff,
    },
    preSelectPlanDuringChangePlanModeOff: {
      title: 'PlanSelection.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).PreSelectPlanDuringChangePlanModeOff,
    },
    recommendedPlanDuringChangePlanModeOff: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).RecommendedPlansDuringChangePlanModeOff,
    },
    changePlanDuringModeOff: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanDuringModeOff,
    },
    changePlanSelectAddOnModeOff: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanAddOnModeOff,
    },
    changePlanFail: {
      title: 'changePlanFailed.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanFail,
    },
    selectPlan: {
      title: 'changePlan',
      header: 'standard',
      screen: async () => (await import('@/features/plans/screens')).ChangePlan,
    },
    selectPlanModeOff: {
      title: 'changePlan',
      header: 'standard',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanDuringModeOff,
    },
    selectPaymentDuringTurnBackOn: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).SelectPaymentDuringTurnBackOn,
    },
    changePlanConfirmation: {
      title: 'changePlan',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanConfirmation,
    },
    changePlanConfirmationModeOff: {
      title: 'confirmYourPlan',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanConfirmationModeOff,
    },
    selectPlanConfirmation: {
      title: 'selectPlan',
      header: 'standard',
      screen: async () => (await import('@/features/plans/screens')).ChangePlanConfirmation,
    },
    payments: { title: 'payments', header: 'coloured' },
    managePayments: { title: 'Dashboard.managePayment.title', header: 'gradient' },
    paymentsList: { title: 'transactionHistory', header: 'gradient' },
    paymentsDetails: { title: 'transactionHistory', header: 'gradient' },
    cardRegistrationIssue: {
      title: 'SignUp.RegisterPaymentDetails.titleFailed',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).CardRegistrationIssue,
    },
    changePassword: {
      title: 'security',
      header: 'gradient',
      screen: withPasswordRating(async () => (await import('@/features/account/screens')).ChangePassword),
    },
    changePasswordSuccess: {
      title: 'changePasswordSuccess.title',
      links: 'closed',
      header: 'gradient',
      noBack: true,
      noSwipe: true,
      screen: async () => (await import('@/features/account/screens')).ChangePasswordSuccess,
    },
    languageSelector: {
      title: 'languageSelectorTitle',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).LanguageSelector,
    },
    lineSelector: {
      title: 'lineSelectorTitle',
      header: 'coloured',
      screen: async () => (await import('@/features/lines/screens')).LineSelector,
    },
    addNewLine: {
      title: 'Dashboard.AddNewLine.title',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).AddNewLine,
    },
    simReplacement: {
      title: 'Dashboard.SimReplacement.title',
      header: 'gradient',
      screen: async () => (await import('@/features/lines/screens')).SimReplacement,
    },
    booster: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).Booster,
    },
    addonsBooster: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).AddonsBooster,
    },
    topUp: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).PromoTabsContainer,
    },
    topUpConfirmation: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).TopUpConfirmation,
    },
    topUpHotspot: {
      title: 'booster.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).TopUpHotspot,
    },
    international: {
      title: 'Dashboard.roamingidd',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).International,
    },
    noInternationalOffer: {
      title: 'NoInternationalOffer.title',
      header: 'standard',
      screen: async () => (await import('@/features/topup/screens')).NoInternationalOffer,
    },
    chooseInternationalOptions: {
      title: 'ChooseInternationalOptions.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).InternationalTopUp,
    },
    roamingOffer: {
      title: 'RoamingOffer.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).RoamingOffer,
    },
    selectIDDCountry: {
      title: 'SelectIDDCountry.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).SelectIDDCountry,
    },
    selectRoamingCountry: {
      title: 'SelectRoamingCountry.title',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).SelectRoamingCountry,
    },
    powerPass: {
      title: 'Sachet.powerPass',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens')).PowerPass,
    },
    rewards: { title: 'rewards.title', header: 'gradient' },
    loyaltyPoints: {
      title: 'LoyaltyPoints.title',
      header: 'gradient',
      screen: async () => (await import('@/features/loyalty/screens')).LoyaltyPoints,
    },
    rewardsSelectLine: { title: 'rewards.selectLineTitle', header: 'gradient' },
    rewardsSelectAddOn: { title: 'rewards.addOnTitle', header: 'gradient' },
    rewardsSelectPass: { title: 'rewards.bundleTitle', header: 'gradient' },
    rewardsFailed: { title: 'rewards.failedTitle', header: 'gradient' },
    notifications: {
      title: 'Dashboard.Notifications.title',
      header: 'gradient',
      screen: async () => (await import('@/features/help/screens')).Notifications,
    },
    notificationDetails: {
      title: 'Dashboard.Notifications.title',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('@/features/help/screens')).NotificationDetail,
    },
    settings: {
      title: 'account.settings',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).Settings,
    },
    vouchers: {
      title: 'account.vouchers',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens/Vouchers/Vouchers')).Vouchers,
    },
    voucherTerms: {
      title: 'account.vouchers',
      header: 'gradient',
      screen: async () => (await import('@/features/topup/screens/Vouchers/VoucherTerms')).VoucherTerms,
    },
    pushNotification: {
      title: 'account.pushNotification',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).PushNotification,
    },
    timeline: {
      title: 'account.activity',
      header: 'gradient',
      screen: async () => (await import('@/features/dashboard/screens')).Timeline,
    },
    whatsNewList: {
      title: 'Dashboard.WhatsNew.title',
      header: 'gradient',
      screen: async () => (await import('@/features/dashboard/screens')).WhatsNewList,
    },
    whatsNewDetails: {
      title: 'Dashboard.WhatsNew.title',
      header: 'overContent',
      whiteHeader: true,
      screen: async () => (await import('@/features/dashboard/screens')).WhatsNewDetails,
    },
    dealsList: {
      title: 'Dashboard.Deals.title',
      header: 'gradient',
      screen: async () => (await import('@/features/dashboard/screens')).DealsList,
    },
    dealsDetails: {
      title: 'Dashboard.Deals.title',
      header: 'overContent',
      whiteHeader: true,
      screen: async () => (await import('@/features/dashboard/screens')).DealsDetails,
    },
    articlesList: {
      title: 'HelpCenter.faq.faqs',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('@/features/help/screens')).ArticlesList,
    },
    articlesDetails: {
      title: 'HelpCenter.faq.faqs',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('@/features/help/screens')).ArticlesDetails,
    },
    communityCenter: {
      title: 'HelpCenter.community',
      header: 'gradient',
      screen: async () => (await import('@/features/help/screens')).CommunityCenter,
    },
    reportIssue: {
      title: 'HelpCenter.reportIssue.title',
      header: 'gradient',
      screen: async () => (await import('@/features/help/screens')).ReportIssue,
    },
    reportIssueDeleteAccount: {
      title: 'deleteAccount.title',
      header: 'gradient',
      screen: async () => (await import('@/features/help/screens')).ReportIssueDeleteAccount,
    },
    myIssue: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      screen: async () => (await import('@/features/help/screens')).MyIssue,
    },
    issueDetail: {
      title: 'HelpCenter.myIssueReports.title',
      header: 'gradient',
      links: 'noParams',
      screen: async () => (await import('@/features/help/screens')).IssueDetail,
    },
    knowledgeBase: {
      title: 'help',
      header: 'coloured',
      screen: async () => (await import('@/features/help/screens')).HelpCenter,
    },
    points: {
      title: 'points.title',
      header: 'gradient',
      screen: async () => (await import('@/features/loyalty/screens')).Points,
    },
    deleteAccount: {
      title: 'deleteAccount.title',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).DeleteAccount,
    },
    deleteAccountSuccess: {
      title: 'deleteAccount.title',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('@/features/lines/screens')).DeleteAccountSuccess,
    },
    tabs: { header: 'none', navigator: tabStack },
  },
} as const;
