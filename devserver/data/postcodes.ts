const citiesByState: Record<string, Record<string, string[]>> = {
  Johor: { 'Johor Bahru': ['80000', '80100', '81100'] },
  Kedah: { 'Alor Setar': ['05000', '05100'] },
  Kelantan: { 'Kota Bharu': ['15000', '15050'] },
  'Kuala Lumpur': { 'Kuala Lumpur': ['50000', '50450', '55100'] },
  Labuan: { Labuan: ['87000'] },
  Melaka: { Melaka: ['75000', '75100'] },
  'Negeri Sembilan': { Seremban: ['70000', '70100'] },
  Pahang: { Kuantan: ['25000', '25100'] },
  Perak: { Ipoh: ['30000', '30100'] },
  Perlis: { Kangar: ['01000'] },
  'Pulau Pinang': { 'George Town': ['10000', '10050'] },
  Putrajaya: { Putrajaya: ['62000'] },
  Sabah: { 'Kota Kinabalu': ['88000', '88100'] },
  Sarawak: { Kuching: ['93000', '93100'] },
  Selangor: { 'Shah Alam': ['40000', '40150'], 'Petaling Jaya': ['46000'] },
  Terengganu: { 'Kuala Terengganu': ['20000', '20100'] },
};

export const postcodes = {
  state: Object.entries(citiesByState).map(([state, cities]) => ({
    name: state,
    city: Object.entries(cities).map(([name, postcode]) => ({ name, postcode })),
  })),
};
