export const account = {
  gender: {
    MALE: 'ذكر',
    FEMALE: 'أنثى',
  },
  LineSelector: {
    addLine: 'إضافة خط',
  },
};
