/**
 * Supplies the English titles for roaming and IDD screens; confirmContent needs zone and plan
 * values, while the zone text needs iddZone.
 */
export const roaming = {
  RoamingOffer: {
    title: 'Roaming',
  },
  NoInternationalOffer: {
    title: 'No international offer',
  },
  SelectIDDCountry: {
    title: 'IDD',
  },
  SelectRoamingCountry: {
    title: 'Roaming',
  },
  ChooseInternationalOptions: {
    title: 'Your international plan',
    zone: 'IDD Zone {{iddZone}}',
    confirmContent: 'You have selected **{{zone}}:** **{{plan}}**.',
  },
};
