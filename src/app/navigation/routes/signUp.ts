import { withPasswordRating } from './withPasswordRating';

export const signUpStack = {
  kind: 'stack',
  look: 'signedOut',
  initial: 'requiredToSignUp',
  routes: {
    requiredToSignUp: {
      title: 'signUp',
      header: 'gradient',
      screen: async () => (await import('../screens')).ordering.RequiredToSignUp,
    },
    preSelectPlan: {
      title: 'PlanSelection.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.PreSelectPlanDuringSignUp,
    },
    recommendedPlan: {
      title: 'PlanSelection.recommended.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).plans.RecommendedPlansDuringSignUp,
    },
    choosePlan: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      noSwipe: true,
      screen: async () => (await import('../screens')).plans.ChoosePlanDuringSignUp,
    },
    chooseAddOn: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      noSwipe: true,
      screen: async () => (await import('../screens')).plans.ChooseAddOnDuringSignUp,
    },
    chooseNumber: {
      title: 'SignUp.ChooseNumber.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).ordering.ChooseNumber,
    },
    customiseValidity: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      noSwipe: true,
      screen: async () => (await import('../screens')).plans.CustomiseValidity,
    },
    createAccount: {
      header: 'overContent',
      screen: withPasswordRating(async () => (await import('../screens')).account.CreateAccount),
    },
    createAccountDuringOrderSIM: {
      title: 'register',
      header: 'gradient',
      screen: withPasswordRating(async () => (await import('../screens')).account.CreateAccountDuringOrderSIM),
    },
    authDuringSignUp: {
      header: 'overContent',
      screen: async () => (await import('../screens')).account.LoginDuringSignUp,
    },
    authDuringOrderSIM: {
      title: 'signInText',
      header: 'gradient',
      screen: async () => (await import('../screens')).account.LoginDuringOrderSIM,
    },
    resetPassword: {
      title: 'forgotPassword.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).account.ResetPassword,
    },
    validateEmail: {
      title: 'SignUp.ValidateEmail.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).ordering.ValidateEmail,
    },
    validateEmailDuringOrderSIM: {
      title: 'SignUp.ValidateEmail.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).ordering.ValidateEmailDuringOrderSIM,
    },
    deliveryMap: {
      title: 'SignUp.DeliveryMap.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).ordering.DeliveryMap,
    },
    deliveryAddress: {
      title: 'SignUp.DeliveryAddress.title',
      header: 'gradient',
      screen: async () => (await import('../screens')).ordering.DeliveryAddress,
    },
    deliveryDropship: {
      title: 'SignUp.DeliveryDropship.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).ordering.DeliveryDropship,
    },
    deliveryContact: {
      title: 'SignUp.DeliveryMethod.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).ordering.DeliveryContact,
    },
    deliveryMethod: {
      title: 'SignUp.DeliveryMethod.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).ordering.DeliveryMethod,
    },
    confirmPlan: {
      title: 'SignUp.ConfirmPlan.title',
      header: 'gradient',
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('../screens')).ordering.ConfirmPlanDuringSignUp,
    },
    selectPaymentDuringOrderSim: {
      title: 'SelectPayment.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.SelectPaymentDuringOrderSim,
    },
    editPlanDuringSignUp: {
      title: 'SignUp.ChoosePlan.title',
      header: 'gradient',
      noBack: true,
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('../screens')).plans.EditPlanDuringSignUp,
    },
    editAddOnDuringSignUp: {
      title: 'SignUp.ChooseAddOn.title',
      header: 'gradient',
      noSwipe: true,
      links: 'closed',
      screen: async () => (await import('../screens')).plans.EditAddOnDuringSignUp,
    },
    editCustomiseValidityDuringSignUp: {
      title: 'SignUp.CustomiseValidity.title',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).plans.EditCustomiseValidityDuringSignUp,
    },
    registerPaymentDetails: {
      title: 'SignUp.RegisterPaymentDetails.titleFailed',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.RegisterPaymentDetails,
    },
    payment: {
      header: 'overContent',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.Payment,
    },
    cardRegistrationIssueDuringSignUp: {
      title: 'SignUp.RegisterPaymentDetails.titleFailed',
      header: 'gradient',
      links: 'closed',
      screen: async () => (await import('../screens')).payments.CardRegistrationIssueDuringSignUp,
    },
    wellDone: {
      header: 'overContent',
      screen: async () => (await import('../screens')).ordering.WellDone,
    },
    signUpSuccess: {
      title: 'SignUp.SignUpSuccess.title',
      header: 'gradient',
      noBack: true,
      screen: async () => (await import('../screens')).ordering.SignUpSuccess,
    },
    signUpSuccessDuringOrderSIM: {
      title: 'SignUp.SignUpSuccess.title',
      header: 'gradient',
      noBack: true,
      screen: async () => (await import('../screens')).ordering.SignUpSuccessDuringOrderSIM,
    },
    finalOrder: {
      title: 'SignUp.OrderSuccess.title',
      header: 'gradient',
      noBack: true,
      noSwipe: true,
      links: 'noParams',
      screen: async () => (await import('../screens')).ordering.OrderSuccess,
    },
  },
} as const;
