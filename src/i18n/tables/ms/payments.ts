/**
 * Supplies the Malay texts for choosing a payment method, paying, and learning the result.
 * Warnings before a repeat order depend on how far the last one got: underWay while it is being
 * processed, justBought once it succeeded, unconfirmed while a payment awaits confirmation. Where
 * both exist, text warns of paying twice and freeText of receiving an item twice, for orders that
 * cost nothing. The pending notices differ by purpose, and the order one adds that the SIM must
 * still be ordered. In payer, each way to pay has its own slots: a price of RM 10 and 1000 points
 * give "**RM 10** dengan **1000 mata**".
 */
export const payments = {
  OrderCategory: {
    SIGNUP: 'Pendaftaran',
    CHANGEPLAN: 'Pertukaran pelan',
    TOPUP: 'Tambah nilai',
    VOUCHER: 'Baucar',
  },
  tax: {
    inclusiveDescription: 'Harga termasuk cukai perkhidmatan {{value}}.',
    exclusiveDescription: 'Harga tidak termasuk cukai perkhidmatan, yang dikenakan kepada pelanggan bukan warganegara.',
    inclusiveDesc: 'Termasuk cukai',
    exclusiveDesc: 'Tidak termasuk cukai',
    serviceTaxDesc: 'Cukai perkhidmatan dikenakan kepada pelanggan bukan warganegara.',
  },
  SelectPayment: {
    title: 'Pilih Kaedah Pembayaran',
    description: 'Bagaimana anda ingin membayar?',
    defaultPayment: 'Kaedah pembayaran utama',
    creditCard: 'Kad Kredit/Debit',
    creditCardPaypal: 'Kad atau PayPal',
    creditCardPaypalRecommended: 'Kad atau PayPal\n(Disyorkan)',
    paypal: 'PayPal',
    onlineBanking: 'Perbankan Dalam Talian',
    eWallet: 'E-Dompet',
    boost: 'Boost',
    grabPay: 'GrabPay',
    tngEWallet: "Touch 'n Go eWallet",
    '7eCash': 'Tunai di 7-Eleven',
    alipay: 'Alipay',
    paidFor: {
      creditWallet: 'Kredit',
      topUp: 'Booster',
      powerpass: 'Power Pass',
      roaming: 'Perayauan & IDD',
      turnBackOn: 'Pelan anda',
      orderSim: 'Pesanan SIM',
      activation: 'Pengaktifan SIM',
    },
    notCovered: 'Kami tidak dapat menerima bayaran. Sila pilih cara pembayaran.',
    keptSafe: 'Bayaran anda selamat dalam kredit anda.',
    keptAsCredits: 'Bayaran anda selamat dalam kredit anda. Anda ada {{amount}} di situ untuk cubaan seterusnya.',
    cardPending:
      'Kaedah pembayaran anda masih ditambah, jadi tiada apa-apa yang dibeli lagi. Cuba lagi dalam beberapa minit.',
    underWay: {
      title: 'Pesanan terakhir anda masih diproses',
      unknownTitle: 'Kami tidak pasti sama ada pesanan terakhir anda berjaya',
      text: 'Semak semula dalam beberapa minit. Jika anda memesan perkara yang sama sekarang, anda mungkin membayar dua kali.',
      freeText:
        'Semak semula dalam beberapa minit. Jika anda memesan perkara yang sama sekarang, anda mungkin menerimanya dua kali.',
    },
    justBought: {
      title: 'Pesanan terakhir anda baru sahaja berjaya',
      text: 'Jika anda memesan perkara yang sama lagi, anda akan membayar sekali lagi.',
      freeText: 'Jika anda memesan perkara yang sama lagi, anda akan menerimanya sekali lagi.',
    },
    orderAgain: 'Pesan Lagi',
    unconfirmed: {
      title: 'Anda ada bayaran yang belum disahkan',
      text: 'Setelah disahkan, wang ini akan ada dalam kredit anda. Jika anda membayar lagi sekarang, anda mungkin membayar dua kali.',
      wait: 'Tunggu',
      payAgain: 'Bayar Lagi',
    },
    notArrived: {
      title: 'Bayaran anda belum diterima',
      payAgain: 'Jika anda membayar sekali lagi sekarang, anda mungkin membayar dua kali.',
    },
    alertTitle: 'Sebelum Membayar',
    onlineBankingWebWarning:
      'Laman bank anda dibuka dalam tetingkap baharu. Benarkan tetingkap timbul untuk meneruskan.',
    paymentFailedTitle: 'Tambah Nilai Gagal',
    paymentFailedSubtitle: 'Bayaran anda tidak berjaya',
    paymentFailed: 'Cuba lagi atau gunakan kaedah pembayaran lain. Jika anda telah dicaj, tekan Bantuan.',
    topupInProgressTitle: 'Tambah Nilai Diproses',
    topupPaymentPending: 'Bayaran anda sedang diproses',
    topupPaymentCashPending: 'Menunggu bayaran tunai anda',
    topupPaymentPendingNotify: 'Kami akan memaklumkan anda selepas ia disahkan. Anda tidak perlu membayar lagi.',
    purchasePaymentPendingNotify:
      'Setelah disahkan, wang ini akan ada dalam kredit anda untuk pembelian ini. Anda tidak perlu membayar lagi.',
    orderPaymentPendingNotify:
      'Setelah disahkan, wang ini akan ada dalam kredit anda. Anda tidak perlu membayar lagi, tetapi SIM anda masih perlu dipesan.',
    topupPaymentCashPendingNotify: 'Kredit anda akan ditambah selepas anda membayar di kaunter.',
    activationPaymentPending: 'Bayaran pengaktifan anda sedang diproses',
    activationPaymentPendingNotify:
      'Setelah disahkan, wang ini akan ada dalam kredit anda dan pengaktifan boleh diteruskan. Anda tidak perlu membayar lagi.',
    return: 'Kembali ke Pembayaran',
    insertAmount: 'Masukkan Jumlah',
    select: 'Pilih',
    cashInstructions: {
      title: 'Cara Membayar dengan Tunai',
      steps:
        '1. Simpan rujukan bayaran anda.\n2. Tunjukkannya di kaunter 7-Eleven dan bayar.\n3. Simpan resit sehingga kredit anda diterima.',
    },
  },
  paymentMean: {
    BANK_ACCOUNT: {
      name: 'Akaun bank',
      amountTranslation: 'Dibayar daripada akaun bank anda',
    },
    CREDIT_CARD: {
      name: 'Kad kredit',
      mask: '•••• {{mask}}',
      amountTranslation: 'Dibayar dengan kad',
    },
    WALLET: {
      name: 'Kredit',
      amountTranslation: 'Dibayar dengan kredit',
    },
    PAYPAL: {
      name: 'Akaun PayPal',
      amountTranslation: 'Dibayar dengan PayPal',
    },
  },
  payer: {
    points: 'Anda membayar **{{price}}** dengan **{{points}} mata**.',
    credits: 'Anda membayar **{{price}}** dengan kredit anda.',
    card: 'Anda membayar **{{price}}** dengan kad {{card}}.',
    paypal: 'Anda membayar **{{price}}** dengan PayPal ({{account}}).',
    choose: 'Seterusnya, anda memilih cara untuk membayar **{{price}}**.',
  },
  paymentMethod: {
    paypal: 'PayPal',
    addCard: 'Tambah Kad',
  },
  topUpSuccess: {
    titleSuccess: 'Tambah Nilai Berjaya',
    titleFailed: 'Tambah Nilai Gagal',
    transNo: 'Nombor Transaksi',
    paymentMethod: 'Kaedah Pembayaran',
    dateTime: 'Tarikh/Masa',
    status: 'Status',
    success: 'Berjaya',
    failed: 'Gagal',
  },
  topUpFailed: {
    subtitle: 'Pembelian anda tidak berjaya',
    description: 'Tiada apa-apa ditambah pada talian anda. Cuba lagi, atau tekan Bantuan jika anda telah dicaj.',
  },
};
