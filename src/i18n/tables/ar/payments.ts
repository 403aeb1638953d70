export const payments = {
  OrderCategory: {
    SIGNUP: 'اشتراك',
    CHANGEPLAN: 'تغيير الباقة',
    TOPUP: 'شحن',
    VOUCHER: 'قسيمة',
  },
  paymentMean: {
    BANK_ACCOUNT: {
      name: 'حساب مصرفي',
      amountTranslation: 'مدفوع من حسابك المصرفي',
    },
    CREDIT_CARD: {
      name: 'بطاقة ائتمان',
      mask: '•••• {{mask}}',
      amountTranslation: 'مدفوع بالبطاقة',
    },
    WALLET: {
      name: 'الرصيد',
      amountTranslation: 'مدفوع من الرصيد',
    },
  },
};
