import { withLocalPlatform } from '@test/localPlatform';

import { rehearsalQuery, verificationFor } from './formSetup';

const local = withLocalPlatform({ reset: 'once' });

async function isRefused(query: Record<string, string>) {
  const page = await fetch(`${local.url}/card-form?${new URLSearchParams(query)}`);
  return (await page.text()).includes('refusesCards = true');
}

test.each([
  [
    { streetAddress: 'Lot 7, Jalan Contoh 12/3, Taman Perindustrian Contoh, 47100 Puchong' },
    { streetAddress: 'Lot 7, Jalan Contoh 12/3, Taman Perindustrian Cont' },
  ],
  [
    { givenName: 'Zoë', surname: '陈', locality: 'Kuala\nLumpur – KL' },
    { givenName: 'Zoe', locality: 'Kuala Lumpur KL' },
  ],
  [{ phoneNumber: '+60 12-888 1000', postalCode: '', extendedAddress: null }, { phoneNumber: '60128881000' }],
])('of %j the card provider learns only what it takes', async (holder, billingAddress) => {
  jest.spyOn(console, 'warn').mockImplementation();
  expect(verificationFor(holder).billingAddress).toEqual(billingAddress);
  expect(await isRefused(rehearsalQuery(holder))).toBe(false);
  expect(await isRefused({ check: JSON.stringify({ billingAddress: holder }) })).toBe(true);
});
