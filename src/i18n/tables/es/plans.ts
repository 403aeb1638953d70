/**
 * Supplies Spanish plan texts; a count of 1 picks one, which says "mañana" without a number, while
 * 5 picks other and gives "en 5 días".
 */
export const plans = {
  yourPlanWillChangeIn: {
    one: 'Tu plan cambiará mañana',
    other: 'Tu plan cambiará en {{count}} días',
  },
  changePlanIn: {
    one: 'Cambiar de plan mañana',
    other: 'Cambiar de plan en {{count}} días',
  },
  ChoosePlanDuringTurnBackOn: {
    title: 'Reactiva tu línea',
    confirmButton: 'Reactivar',
    confirmModal: 'Tu línea se reactivará con este plan.',
  },
  booster: 'Bono',
};
