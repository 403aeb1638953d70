export const formats = {
  prices: {
    currency: {
      format: '%u %n',
      separator: '.',
      delimiter: ',',
      sign_first: true,
    },
    free: 'Free',
  },
  date: {
    formats: {
      short: '%d/%m/%Y',
    },
  },
  time: {
    h: 'h',
    hrs: 'hrs',
    min: 'min',
    mins: 'mins',
    s: 's',
  },
  periodicity: {
    DAY: {
      one: '/day',
      other: '/{{count}} days',
    },
    MONTH: {
      one: '/month',
      other: '/{{count}} months',
    },
    WEEK: {
      one: '/week',
      other: '/{{count}} weeks',
    },
    HOUR: {
      one: '/hour',
      other: '/{{count}} hours',
    },
  },
};
