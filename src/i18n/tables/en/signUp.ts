/**
 * Supplies the English texts for ordering, activating and swapping a SIM, all under one SignUp
 * key. Entries that look alike differ in shape: activation steps nest title and description under
 * step1, while sign-up steps are flat keys such as step1Title. Delivery methods share only a
 * title: PREMIUM fills duration, so 24 gives "within 24 hours", while PREMIUM_LOW has no
 * description and instead splits into today and nextDay, whose text is under nextdayDescription
 * with a small d. Keep the trailing spaces in steps.label and amendId.body, as a value can follow
 * them directly. The \n and ** marks belong to the texts.
 */
export const signUp = {
  SignUp: {
    ChoosePlan: {
      title: 'Customise your plan',
      addOnAlertTitle: 'You have selected Add On(s)',
      addOnAlertSubtitle: 'Please add Data to your plan.',
      SMS10Dependency: 'Add Data to your plan to enjoy this offer',
    },
    ChooseAddOn: {
      title: 'Select Add-Ons',
      oops: 'Oops!',
      needBasePlan: 'You can only select Add-Ons if you have a base data plan.',
      addMoreOrNext: 'You can add more to your plan OR choose “Next”',
    },
    ChooseNumber: {
      title: 'Choose a Number',
      numberNotAvailable:
        "It looks like the number you've selected is no longer available. Please go back to re-select",
    },
    CustomiseValidity: {
      title: 'Customise Your Validity',
      validity: '{{value}} Days Validity',
      savings: 'Total savings',
    },
    ValidateEmail: {
      title: 'Verify Your Account',
      text: 'Enter the 6-digit code we just sent to',
      didntReceiveCode: 'Didn’t receive a Code?',
      waitToResend: 'Please wait **{{value}}** seconds to resend code',
      resend: 'Resend',
      invalidCode: 'Hmm, the digits you entered are invalid. Please try again',
      changeEmail: 'Change Email Address',
      modal: {
        resendSuccess: 'We just send new validation code to your email address',
      },
    },
    success: {
      continueSIMOrder: "Now you've created an account, tap Next to continue your SIM order.",
      continueActivate: "Now you've created an account, tap Next to continue your SIM activation.",
    },
    DeliveryMap: {
      title: 'Select Address',
      locationDialogBox: {
        title: 'Use location?',
        message: 'The app wants to change your device settings for accurate geolocation.',
      },
      autocomplete: {
        placeholder: 'Search within nationwide',
      },
      deliveryInfo: 'Nationwide delivery available',
    },
    DeliveryAddress: {
      title: 'Insert Address Details',
      useAsBilling: 'Use this address as my billing address',
      form: {
        address: 'Address',
        recipient: 'Recipient',
        houseNumber: 'Apartment, suite, unit, etc.*',
        street1: 'Address Line 1*',
        street2: 'Address Line 2*',
        postCode: 'Postal Code*',
        city: 'City*',
        region: 'State',
      },
    },
    DeliveryContact: {
      contactName: 'Full Name*',
      deliveryInstructions: 'Any remarks? (optional)',
      phoneNumber: 'Phone*',
      simCardDelivery: 'Insert special instructions for our rider, i.e. please pass my SIM Card to the security guard.',
    },
    DeliveryDropship: {
      title: 'Select Pick-up Location',
    },
    DeliveryMethod: {
      title: 'Select Delivery Method',
      youSelected: 'You have selected:',
      poweredBy: 'Powered by',
      methods: {
        STANDARD: {
          title: 'Standard Delivery',
          description: 'We’ll get your SIM delivered between 3-6 working days.',
        },
        PREMIUM: {
          title: 'Express Delivery',
          description: 'Your SIM will arrive within {{duration}} hours.',
          whenUnavailable: 'This option is unavailable at this time.',
        },
        PREMIUM_LOW: {
          title: 'Same Day / Next Day Delivery',
          whenUnavailable: 'This option is unavailable at this time.',
          today: 'Same Day Delivery',
          todayDescription: 'Order now to receive your SIM before 5pm today!',
          nextDay: 'Next Day Delivery',
          nextdayDescription: 'Order now to receive your SIM before 1pm tomorrow!',
        },
        DROPSHIP: {
          title: 'Self Pick-up',
          description: 'Collect your SIM from over 3,000+ locations within 3-5 working days.',
        },
      },
      copy: 'Copy',
      copiedtoClipboard: 'Copied to clipboard',
      error: {
        error: 'Oops! The postal code entered is not covered by our delivery partners. Please try another address.',
      },
      notifyWhenReady: 'We will notify you in the app when your SIM is ready.',
      noDeliveryType: 'Delivery',
      notes: {
        title: 'Important Notes:',
      },
    },
    ConfirmPersonalInfo: {
      title: 'Confirm Personal Info',
      personalInfo: 'Personal Info',
      address: 'Address',
      certifyDetails: 'I hereby confirm that these details are true and correct.',
      importantNote:
        'Important Note: \nIf your ID number is incorrect, **let us know here** and proceed with activating your SIM.',
      passport: 'Passport',
      idCard: 'NRIC',
      idNumber: 'ID Number',
      scanAgain: 'Rescan ID',
      id: 'ID',
      invalidId: 'Please make sure you are using a valid id',
      idVerificationInProgress: {
        title: 'Almost there...',
        subtitle: 'Please wait while the system is initializing your SIM activation. Don’t close your app.',
        continue: 'Activate my SIM!',
      },
      idVerificationInProgressSIMSwap: {
        title: 'Verifying Your Identity',
        subtitle: 'Your ID is being verified...',
        plsWait: 'This may take up to 1 minute.\n**Please keep this window open.**',
        btnTimer: 'Verifying {{time}}s',
      },
      idVerificationFailed: {
        title: 'Activation Failed!',
        subtitle: 'Oops, there was an issue with verifying your ID',
      },
      amendId: {
        subject: 'My ID was not captured correctly. Please amend.',
        body: 'Hi, my ID was wrongly captured. The correct id is ',
      },
    },
    SelfieCheck: {
      button: 'Take Selfie',
      captureError: 'Failed to take the picture',
      instruction: 'Position your face in the frame.',
    },
    DocumentCheck: {
      title: 'Verify Your Identity',
      button: 'Scan ID',
      pleaseScan: 'Please scan your NRIC/Passport.',
    },
    DocumentCheckFailed: {
      subtitle: 'Oops! ID Scan failed',
    },
    SelfieCheckFailed: {
      subtitle: 'Oops! Selfie Scan failed',
    },
    ConfirmPlan: {
      title: 'Confirm Your Order',
      activationTitle: 'Activation Summary',
      termsConditions: 'By confirming, I agree to the **Terms & Conditions**',
      editOffer: 'Change my plan',
      changeYourMind: 'Changed Your Mind?',
      instructions: 'Additional instructions:',
      expiredOffer: 'Your selected plan is no longer available. Please choose another plan',
      pickUpAt: 'Pick-up at:',
      name: 'Name',
      nricNo: 'NRIC/Passport No',
      simNo: 'SIM Number',
      simType: 'SIM Type',
      yourNo: 'Your Number',
      portInRequested: 'Mobile port-in requested.',
      freeSimOnly: 'You’re ordering a free SIM.',
      customiseLater: 'That’s great! You can select and customise your plan when you activate your SIM later.',
      remark: 'Remark:',
      onlyBeCharged: 'Your account will only be charged once your SIM is activated.',
      removeBonus: 'Remove Bonus',
      referralPromotion: {
        NoDiscount: {
          title: 'Referral Promo Active',
          detail: 'Enjoy FREE {{amount}} data once your SIM has been activated',
        },
        invalid: {
          notEligibleActivationBonus: 'Oops, only new users are eligible for the 5GB Activation Bonus.',
        },
      },
      deleteConfirmationModal: {
        title: 'Please confirm',
        subtitle: 'The promo will be removed',
      },
      activationBonus: {
        title: 'Activation Bonus {{amount}}',
      },
    },
    IdentityRequirements: {
      title: 'Identity check',
      simSwap:
        'As a measure to increase the safety of our users, we will need you to **resubmit** your identity verification.',
      prepareYourId: 'Please prepare your NRIC/Passport for verification.',
      compareIdAndSelfie: 'We will scan your ID and use facial recognition to perform a match with your photo.',
      registerCard: 'Register ID',
      whyIsIDAndFaceRequired: 'Why is my NRIC/Passport and facial recognition required?',
      whyPerformThisStep: 'Why do I need to perform this step?',
      resubmitID: 'Resubmit ID',
    },
    Payment: {
      doItLater: 'Do it later',
    },
    FinalPage: {
      goToHome: 'Go to Home',
    },
    WellDone: {
      welcome: 'Welcome to the {{brand}} family!',
      thanks: 'Thank you for choosing {{brand}}!',
    },
    Congrats: {
      pageTitle: 'SIM Activation Successful!',
      activationSuccessful: 'Activation Successful!',
      pageTitleFailed: 'Activation Failed!',
      congrats: 'Congratulations!',
      swapYourSim: 'You have successfully activated your {{brand}} {{simType}}! Enjoy your experience with us.',
      thanks: 'Thank you!',
      activationInProgress: 'Activation in progress, please come back later',
      processingTitle: 'Almost there...',
      processingActivation: 'Activation in progress...',
    },
    CongratsEsim: {
      pageTitle: 'Just one more step!',
      sub: 'Would you like to activate the eSIM on this device?',
      other: 'Other device',
    },
    RequiredToActivateSim: {
      youWillNeed: "To activate your SIM, you'll need to:",
      steps: {
        label: 'Step {{step}}: ',
        step1: {
          title: 'eSIM Compatibility',
          description: 'Check your device compatibility',
        },
        step2: {
          title: 'Select your plan',
          description: 'Select a best plan that suits you',
        },
        step3: {
          title: 'Choose a number',
          description: 'Pick a new number or keep your old one.',
        },
        step3Short: {
          title: 'Choose a number',
          description: 'Select a number to activate',
        },
        step4: {
          title: 'Verify your identity',
          description: 'NRIC or Passport',
        },
        step5: {
          title: 'Confirm and pay',
          description: 'Pay with credit/debit card, PayPal, or others.',
        },
      },
      getStarted: 'Get Started',
    },
    RequiredToSignUp: {
      youWill: 'Order a SIM now with {{no}} simple steps!',
      steps: {
        step1Title: 'Customise your own telco plan or order a FREE SIM',
        step2Title: 'Register/ Sign in',
        step3Title: 'Enter your delivery details',
        step4Title: '**Confirm and make your payment** (Applied only for delivery)',
      },
      title: "Let's get started!",
      freeSIM: {
        title: 'Free SIM',
        desc: 'Order an empty SIM',
      },
      diyPlan: {
        title: 'DIY Plan',
        desc: 'Create your own plan',
      },
    },
    RegisterPaymentDetails: {
      title: 'Payment Registration',
      titleFailed: 'Payment Registration Failed!',
      subtitle: "Let's register your payment details",
      guarantee: 'Guaranteed safe & secure payment',
    },
    SIMCardManual: {
      numberDoesNotExist: 'This SIM number does not exist',
      alreadyActivated: 'This SIM card is already activated',
      tooLongHelpText: 'It seems to take longer than expected. Have you tried with a better lighting?',
      cantScan: 'Can’t scan?',
      enterNumber: 'Enter the 18 digit number behind your sim',
    },
    SIMCardScan: {
      title: 'Register SIM Card',
      enterNumber: 'Enter number',
      scanBarcode: 'Please scan the barcode on the back of your SIM card.',
    },
    SelectSubscriptionToActivatePage: {
      createLine: '+ Create a new line',
    },
    SwapSim: {
      modalTitle: 'Confirm Replacement SIM',
      modalContent: 'This will deactivate your previous SIM and activate a new one.',
      successTitle: 'SIM Swap Successful!',
      failureTitle: 'SIM Swap Failed',
      failureSubtitle: 'Oops! Something went wrong.',
      failureText:
        'We are unable to replace your SIM at the moment. Please reach out to the support team to resolve the issue.',
    },
    SignUpSuccess: {
      title: 'Registration Successful!',
    },
    OrderSuccess: {
      title: 'Order Success!',
    },
  },
};
