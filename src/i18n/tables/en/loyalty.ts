export const loyalty = {
  rewards: {
    title: 'Rewards',
    purchasesToGo: '{{value}} more purchase(s) to go',
    claimableReward: 'REDEMPTIONS: {{value}}',
    selectLineTitle: 'Select a line',
    addOnTitle: 'Select a Free Add-On',
    bundleTitle: 'Select a Free Pass',
    failedTitle: 'Reward Claim Failed!',
    birthdayReward: {
      monthsToGo: '{{value}} more months to go',
    },
  },
  promotion: {
    promolabel: {
      default: 'Congratulations! Enjoy your ',
    },
    error: {
      default: "You've entered an invalid promo code.",
      PROMO_NOT_AVAILABLE: 'Promo not available.',
      DEPENDENCY_PB: 'Eligible products not selected.',
      VOUCHER_MISSING_PRODUCT: 'Eligible products not selected.',
      VOUCHER_EXPIRED: 'You’ve entered an expired promo code',
      VOUCHER_ALREADY_REDEEMED: 'Promo code already redeemed.',
      VOUCHER_SUB_NOT_ELIGIBLE: "You're not eligible for this promo.",
      VOUCHER_ALREADY_USED: 'Promo code already used.',
      VOUCHER_INSUFFICIENT_PRODUCT: 'Minimum product purchase not met.',
      VOUCHER_INSUFFICIENT_STOCK: 'Oops, promo code has been fully redeemed.',
      VOUCHER_INSUFFICIENT_MIN_CART: 'Minimum purchase value not met.',
      VOUCHER_SUBSCRIBER_NOT_FOUND: "You're not eligible for this promo.",
      VOUCHER_SYSTEM_ERROR: 'Oops, something went wrong! Please contact Customer Care in order for us to assist you.',
      VOUCHER_MISSING_PARAMETER:
        'Oops, something went wrong! Please contact Customer Care in order for us to assist you.',
      VOUCHER_BAD_FIELD: 'Oops, something went wrong! Please contact Customer Care in order for us to assist you.',
      PENDING_ID_VERIFICATION: 'Your ID verification is in progress. Please try again later.',
      ID_VERIFICATION_INVALID:
        'There was an issue while verifying your ID. Please contact Customer Care in order for us to assist you.',
      ORDER_SIM_PROMO_NOT_AVAILABLE: 'This promo code is not valid for SIM order. Kindly apply during SIM activation.',
      GODFATHER_ERROR: 'Referral Promo Invalid.',
      NOT_FIRST_SUBSCRIPTION: 'Oops! Referral code is only for new user.',
    },
  },
  points: {
    title: 'Points',
  },
  LoyaltyPoints: {
    title: 'Loyalty Points',
  },
  voucher: {
    view: 'VIEW',
    title: 'Use voucher or code',
  },
};
