export const payments = {
  SelectPayment: {
    title: 'Select Payment Method',
    paymentFailedTitle: 'Top-Up Failed',
    topupInProgressTitle: 'Top-Up in Progress',
  },
  paymentMean: {
    CREDIT_CARD: {
      name: 'Credit card',
    },
    PAYPAL: {
      name: 'PayPal account',
    },
  },
};
