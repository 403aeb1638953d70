import { withPasswordRating } from './withPasswordRating';

export const activateStack = {
  kind: 'stack',
  look: 'activation',
  initial: 'requiredToActivateSim',
  routes: {
    requiredToActivateSim: {
      title: 'activate',
      header: 'gradient',
      screen: async () => (await import('@/features/activation/screens')).RequiredToActivateSim,
    },
    selectSimType: {
      title: 'eSim.selectSim',
      header: 'gradient',
      screen: async () => (await import('@/features/activation/screens')).SelectSim,
    },
    eSIMCompatibility: {
      title: 'eSim.compatibility.title',
      header: 'gradient',
      screen: async () => (await import('@/features/activation/screens')).ESIMCompatibility,
    },
    simCardScan: {
      title: 'SignUp.SIMCardScan.title',
      header: 'gradient',
      screen: async () => (await import('@/features/activation/screens')).SIMCardScan,
    },
    authDuringActivate: {
      title: 'signInText',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).LoginDuringActivate,
    },
    selectSubscriptionToActivatePage: { title: 'selectALine', header: 'gradient' },
    selectSubscriptionToSwapSim: {
      title: 'selectALine',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/lines/screens')).SelectSubscriptionToSwapSim,
    },
    createAccountDuringActivate: {
      title: 'register',
      header: 'gradient',
      screen: withPasswordRating(async () => (await import('@/features/account/screens')).CreateAccountDuringActivate),
    },
    validateEmailDuringActivate: {
      title: 'SignUp.ValidateEmail.title',
      header: 'gradient',
      screen: async () => (await import('@/features/ordering/screens')).ValidateEmailDuringActivate,
    },
    signUpSuccessDuringActivate: {
      title: 'SignUp.SignUpSuccess.title',
      header: 'gradient',
      noBack: true,
      screen: async () => (await import('@/features/ordering/screens')).SignUpSuccessDuringActivate,
    },
    resetPassword: {
      title: 'forgotPassword.title',
      header: 'gradient',
      screen: async () => (await import('@/features/account/screens')).ResetPassword,
    },
    identityRequirementsSimSwap: {
title: 'SignUp.IdentityRequirements.title', header: 'gradient', links: 'closed', screen: async () => (await import('@/features/activation/screens')).IdentityRequirementsDuringSimSwap },
    identityRequirements: {
title: 'SignUp.IdentityRequirements.title', header: 'gradient',  screen: async () => (await import('@/features/activation/screens')).IdentityRequirements },
    passportCheck: {
title: 'SignUp.DocumentCheck.title', header: 'gradient',  screen: async () => (await import('@/features/activation/screens')).PassportCheck },
    passportCheckFailed: {
title: 'SignUp.DocumentCheck.title', header: 'gradient', noSwipe: true, links: 'closed', screen: async () => (await import('@/features/activation/screens')).PassportCheckFailed },
    confirmPersonalInfo: {
title: 'SignUp.ConfirmPersonalInfo.title', header: 'gradient', links: 'closed', screen: async () => (await import('@/features/activation/screens')).ConfirmPersonalInfo },
    billingAddress: {
      title: 'SignUp.DeliveryAddress.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/ordering/screens')).BillingAddress,
    },
    selfieCheck: {
title: 'SignUp.DocumentCheck.title', header: 'gradient', links: 'closed', screen: async () => (await import('@/features/activation/screens')).SelfieCheck },
    selfieCheckFailed: {
title: 'SignUp.DocumentCheck.title', header: 'gradient', noSwipe: true, links: 'closed', screen: async () => (await import('@/features/activation/screens')).SelfieCheckFailed },
    reportIssue: { title: 'HelpCenter.reportIssue.title', header: 'gradient' },
    myIssue: { title: 'HelpCenter.myIssueReports.title', header: 'gradient' },
    issueDetail: { title: 'HelpCenter.myIssueReports.title', header: 'gradient' },
    idVerificationInProgress: {
title: 'SignUp.ConfirmPersonalInfo.idVerificationInProgress.title',
      header: 'gradient',
      noBack: true, links: 'closed', screen: async () => (await import('@/features/activation/screens')).IdVerificationInProgress },
    idVerificationInProgressDuringSimSwap: {
title: 'SignUp.ConfirmPersonalInfo.idVerificationInProgressSIMSwap.title',
      header: 'gradient', links: 'closed', screen: async () => (await import('@/features/activation/screens')).IdVerificationInProgressDuringSIMSwap },
    confirmPlanDuringActivate: {
      title: 'SignUp.ConfirmPlan.activationTitle',
      header: 'gradient',
      noSwipe: true,
      screen: async () => (await import('@/features/ordering/screens')).ConfirmPlanDuringActivate,
    },
    editPlanDuringActivate: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      noBack: true,
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('@/features/plans/screens')).EditPlanDuringActivate,
    },
    editAddOnDuringActivate: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('@/features/plans/screens')).EditAddOnDuringActivate,
    },
    preSelectPlanDuringActivate: {
      title: 'PlanSelection.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).PreSelectPlanDuringActivate,
    },
    recommendedPlanDuringActivate: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).RecommendedPlansDuringActivate,
    },
    recommendedPlanDuringConfirmation: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('@/features/plans/screens')).RecommendedPlansDuringActivate,
    },
    choosePlanDuringActivate: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      noSwipe: true,
      screen: async () => (await import('@/features/plans/screens')).ChoosePlanDuringActivate,
    },
    chooseAddOnDuringActivate: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      noSwipe: true,
      screen: async () => (await import('@/features/plans/screens')).ChooseAddOnDuringActivate,
    },
    registerPaymentDetailsDuringActivate: {
      title: 'SignUp.RegisterPaymentDetails.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).RegisterPaymentDetailsDuringActivate,
    },
    paymentDuringActivate: {
      header: 'overContent',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).PaymentDuringActivate,
    },
    cardRegistrationIssueDuringActivate: {
      title: 'SignUp.RegisterPaymentDetails.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).CardRegistrationIssueDuringActivate,
    },
    chooseNumberDuringActivate: {
      title: 'SignUp.ChooseNumber.title',
      header: 'gradient',
      screen: async () => (await import('@/features/ordering/screens')).ChooseNumberDuringActivate,
    },
    customiseValidityDuringActivate: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      screen: async () => (await import('@/features/plans/screens')).CustomiseValidityDuringActivate,
    },
    editCustomiseValidityDuringActivate: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/plans/screens')).EditCustomiseValidityDuringActivate,
    },
    congrats: {
      header: 'gradient',
      noBack: true,
      links: 'closed',
      screen: async () => (await import('@/features/activation/screens')).Congrats,
    },
    eSimInstall: {
      header: 'gradient',
      noBack: true,
      links: 'closed',
      screen: async () => (await import('@/features/activation/screens')).EsimInstall,
    },
    swapSimSuccess: {
      title: 'SignUp.SwapSim.successTitle',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('@/features/lines/screens')).SwapSimSuccess,
    },
    swapSimFailed: {
      title: 'SignUp.SwapSim.failureTitle',
      header: 'gradient',
      links: 'closed',
      noBack: true,
      screen: async () => (await import('@/features/lines/screens')).SwapSimFailed,
    },
    selectPaymentDuringActivation: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('@/features/payments/screens')).SelectPaymentDuringActivation,
    },
    idvVerificationFailed: {
      title: 'SignUp.ConfirmPersonalInfo.idVerificationFailed.title',
      header: 'gradient',
      screen: async () => (await import('@/features/activation/screens')).IdVerificationFailed,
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
  },
} as const;
