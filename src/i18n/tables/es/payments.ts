/**
 * Supplies Spanish labels keyed by order category and payment means; these capitalised keys are
 * lookup values, so translate only the texts. A mask of 4242 gives •••• 4242.
 */
export const payments = {
  OrderCategory: {
    SIGNUP: 'Alta',
    CHANGEPLAN: 'Cambio de plan',
    TOPUP: 'Recarga',
    VOUCHER: 'Cupón',
  },
  paymentMean: {
    BANK_ACCOUNT: {
      name: 'Cuenta bancaria',
      amountTranslation: 'Pagado desde tu cuenta bancaria',
    },
    CREDIT_CARD: {
      name: 'Tarjeta de crédito',
      mask: '•••• {{mask}}',
      amountTranslation: 'Pagado con tarjeta',
    },
    WALLET: {
      name: 'Saldo',
      amountTranslation: 'Pagado con saldo',
    },
  },
};
