const usual = { addon: [], bestSeller: false, limitedTime: false, validity: 30, validityPeriod: 'days' };

/** The app shows the cards in this order, and the rows of a card in the order of its `desc`. */
export const readyMadePlans = [
  {
    ...usual,
    name: 'Everyday 65GB',
    data: 'OZDATA40GB',
    voice: 'OZVOICE_2_100',
    sms: 'OZSMS10',
    pass_5g_data: 'OZ5GT3',
    addon: ['OZYOUTUBE10GB'],
    desc: { data: 40, pass_5g_data: 25, voice: 100, sms: 10 },
    bestSeller: true,
  },
  {
    ...usual,
    name: 'Light 20GB',
    data: 'OZDATA20GB',
    voice: 'OZVOICE_2_100',
    sms: null,
    desc: { data: 20, voice: 100 },
  },
  {
    ...usual,
    name: 'Unlimited 15 Mbps',
    data: 'OZUPDATA3MBPS',
    voice: 'OZUPVOICE_2_100',
    hotspotdata: 'OZUPHOTSPOTDATA6GB',
    roaming: 'OZUPROAMDATA2GB',
    desc: { speed: 3, voice: 100, hotspotdata: 6, roaming: 2 },
    limitedTime: true,
  },
  {
    ...usual,
    name: 'Big 85GB',
    data: 'OZDATA_60GB',
    voice: 'OZVOICE400',
    pass_5g_data: 'OZ5GT3',
    // A code that the price list doesn't know: the app must skip it.
    addon: ['OZNOTONSALE'],
    desc: { data: 60, pass_5g_data: 25, voice: 400 },
    validity: 1,
    validityPeriod: 'months',
  },
];
