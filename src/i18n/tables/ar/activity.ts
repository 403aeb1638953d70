export const activity = {
  detailedUsages: {
    DATA: {
      ext_ext: 'بيانات في الخارج',
    },
    SMS: {
      ext_ext: 'رسالة من {{from}} إلى {{to}}',
      ext_loc: 'رسالة إلى بلدك من {{from}}',
      loc_loc: 'رسالة محلية',
    },
    VOICE: {
      ext_ext: 'مكالمة من {{from}} إلى {{to}}',
      ext_loc: 'مكالمة إلى بلدك من {{from}}',
      loc_ext: 'مكالمة إلى {{to}}',
      loc_loc: 'مكالمة محلية',
    },
  },
  timeline: 'النشاط',
};
