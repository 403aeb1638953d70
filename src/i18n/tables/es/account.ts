/**
 * Supplies Spanish gender and line-selector labels; English replaces texts missing here.
 */
export const account = {
  gender: {
    MALE: 'Hombre',
    FEMALE: 'Mujer',
  },
  LineSelector: {
    addLine: 'Añadir una línea',
  },
};
