/**
 * Supplies Spanish usage labels, keyed by type and then by origin and destination: VOICE.loc_ext
 * fills only to, ext_loc only from, ext_ext both.
 */
export const activity = {
  detailedUsages: {
    DATA: {
      ext_ext: 'Datos en el extranjero',
    },
    SMS: {
      ext_ext: 'SMS de {{from}} a {{to}}',
      ext_loc: 'SMS a tu país desde {{from}}',
      loc_loc: 'SMS nacional',
    },
    VOICE: {
      ext_ext: 'Llamada de {{from}} a {{to}}',
      ext_loc: 'Llamada a tu país desde {{from}}',
      loc_ext: 'Llamada a {{to}}',
      loc_loc: 'Llamada nacional',
    },
  },
  timeline: 'Actividad',
};
