/**
 * Supplies Spanish formats: the decimal separator is a comma and the unit comes last, so 1234.50
 * reads 1.234,50 plus unit.
 */
export const formats = {
  prices: {
    currency: {
      format: '%n %u',
      separator: ',',
      delimiter: '.',
      sign_first: false,
    },
    free: 'Gratis',
  },
  date: {
    formats: {
      short: '%d/%m/%Y',
    },
  },
  time: {
    h: 'h',
    min: 'min',
    mins: 'min',
    s: 's',
  },
  periodicity: {
    DAY: '/día',
    MONTH: '/mes',
  },
};
