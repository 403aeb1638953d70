export const countries = {
  countries: {
    MYS: 'Malaysia',
  },
};
