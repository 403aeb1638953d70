export const plans = {
  yourPlanWillChangeIn: {
    one: 'ستتغير باقتك غدًا',
    other: 'ستتغير باقتك خلال {{count}} أيام',
  },
  changePlanIn: {
    one: 'تغيير الباقة غدًا',
    other: 'تغيير الباقة خلال {{count}} أيام',
  },
  ChoosePlanDuringTurnBackOn: {
    title: 'أعد تفعيل خطك',
    confirmButton: 'إعادة التفعيل',
    confirmModal: 'سيُعاد تفعيل خطك بهذه الباقة.',
  },
  booster: 'إضافة',
};
