export const formats = {
  prices: {
    currency: {
      format: '%u %n',
      separator: '،',
      delimiter: '.',
      sign_first: true,
    },
    free: 'مجانًا',
  },
  date: {
    formats: {
      short: '%d/%m/%Y',
    },
  },
  time: {
    h: 'س',
    min: 'د',
    mins: 'دقائق',
    s: 'ث',
  },
  periodicity: {
    DAY: '/يوم',
    MONTH: '/شهر',
  },
};
