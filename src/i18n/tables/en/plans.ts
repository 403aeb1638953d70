/**
 * Supplies the English texts for changing a plan, buying more data, buying a pass and picking a
 * speed or quota. Callers look a text up by its key path and fill the {{...}} slots themselves:
 * basePlan repeats one type value three times, so a type of Data reads "Base Data or Booster Data
 * to purchase Data Power Pass". Speed keys are fixed names and not the speed shown, since 6mbps
 * displays 40 Mbps; renaming one to match its text would break its lookups. Under extraLabel the
 * entries differ in shape: TZDATA3GB is an object with a number and date strings, FREE25GB a plain
 * template.
 */
export const plans = {
  changePlanFailed: {
    title: 'Plan Change Failed!',
  },
  booster: {
    title: 'Buy More',
  },
  Sachet: {
    title: 'Power Pass',
    powerPass: 'Power Pass',
    error: 'You cannot have more than one active Power Pass of the same type',
    basePlan: 'You need to have purchased either Base {{type}} or Booster {{type}} to purchase {{type}} Power Pass',
    confirmPurchase: 'You have selected **{{name}}** which will be valid for **{{validity}}**.',
    powerPassActivated: 'Your Power Pass is activated!',
  },
  PlanSelection: {
    title: 'Select a Plan',
    recommended: {
      title: 'Select a Plan',
    },
  },
  planSlider: {
    selectQuota: 'High-Speed',
    unlimited: 'Unlimited',
    '3mbpsSpeed': '15 Mbps Speed',
    '6mbpsSpeed': '40 Mbps Speed',
    '3mbps': '15 Mbps',
    '6mbps': '40 Mbps',
    includesRoamingData: '*includes FREE 2GB Roaming Data',
    pickOne: 'Please pick one!',
    defaultBooster: 'TZDATA3GB',
    extraLabel: {
      TZDATA3GB: {
        actualUsage: 3145728,
        labelStartDate: '2023-03-19',
        labelEndDate: '2023-06-30',
        noteStartDate: '2023-03-19',
        noteEndDate: '2023-06-30',
      },
      FREE25GB: '({{data}} + **FREE {{freeData}}**)',
    },
  },
};
