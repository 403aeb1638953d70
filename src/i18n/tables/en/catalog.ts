export const catalog = {
  catalog: {
    VOICE_CREDIT: 'Voice',
    SMS_CREDIT: 'SMS',
    VALIDITY_CREDIT: 'Validity',
    DATA_CREDIT: 'Data',
    HOTSPOTDATA_CREDIT: 'Hotspot',
    ROAMING_CREDIT: 'Roaming',
    catalogName: {
      REWARD_DATA_CREDIT: 'Birthday Reward',
    },
    DATA_CREDIT_DETAIL: '{{value}} of Data',
    BOOST1A_ACT: 'Free 5GB',
  },
};
