export const eSim = {
  eSim: {
    selectSim: 'Select SIM Type',
    title: 'eSIM',
    normalSim: 'Physical SIM',
    normalSimDesc: 'Just pop it in!',
    eSimDesc: "There's nothing to pop in. You're set!",
    success: {
      pageTitle: 'eSIM Activation Successful!',
      title: "Let's link your device!",
      sub: 'Your eSIM activation QR code has been sent to your email.\nPlease follow the instructions in the email to activate.',
    },
    failed: {
      pageTitle: "Oops, the eSIM activation on this device was unsuccessful. But don't worry!",
    },
    portInSuccess: {
      title: 'Thank you for porting in!',
    },
    compatibility: {
      title: 'eSIM Compatibility',
      subtitle: 'Is your device eSIM compatible?',
      checkCompatibility: 'Check my device compatibility',
      check: 'Check',
      buyingForOthers: "I'm buying this for others.",
      notCompatible:
        'This device isn’t listed as eSIM compatible. Check with your manufacturer and tick below if supported.',
      compatible: 'Great News! Your device is eSIM compatible',
      checkList: 'Check out the list of devices below.',
      footnote: 'If your device is incompatible, please do not activate an eSIM as no refunds will be entertained.',
    },
  },
};
