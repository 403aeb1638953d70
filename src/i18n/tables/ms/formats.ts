/**
 * Supplies Malay formats: the unit comes first and 1234.50 reads 1,234.50. Periods depend on a
 * count, so DAY gives /hari for 1 and /3 hari for 3.
 */
export const formats = {
  prices: {
    currency: {
      format: '%u %n',
      separator: '.',
      delimiter: ',',
      sign_first: true,
    },
    free: 'Percuma',
  },
  date: {
    formats: {
      short: '%d/%m/%Y',
    },
  },
  time: {
    h: 'h',
    hrs: 'jam',
    min: 'min',
    mins: 'minit',
    s: 's',
  },
  periodicity: {
    DAY: {
      one: '/hari',
      other: '/{{count}} hari',
    },
    MONTH: {
      one: '/bulan',
      other: '/{{count}} bulan',
    },
    WEEK: {
      one: '/minggu',
      other: '/{{count}} minggu',
    },
    HOUR: {
      one: '/jam',
      other: '/{{count}} jam',
    },
  },
};
