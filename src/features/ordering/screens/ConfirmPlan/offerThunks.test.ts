import { addOptionToNewOffer, fetchAvailableOptionsSuccess, newOfferOptionsSelector } from '@/features/plans/state';
import { velmora } from '@/platform';
import { optionsNamed } from '@test/activation';
import { appStore } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { checkInvalidOptions } from './offerThunks';

withLocalPlatform();

test.each([
  { held: 'OZDATA_2_30GB', offered: ['OZDATA20GB', 'OZDATA40GB'], left: ['OZDATA40GB'] },
  { held: 'OZDATA_2_30GB', offered: ['OZDATA20GB'], left: [] },
  { held: 'OZDATA_UNHEARD_OF', offered: ['OZDATA40GB'], left: [] },
  { held: 'OZDATA_2_30GB', offered: ['OZDATA_2_30GB', 'OZDATA40GB'], left: ['OZDATA_2_30GB'] },
  { held: 'OZDATA_2_30GB', offered: undefined, left: ['OZDATA_2_30GB'] },
])('$held, with $offered on sale, leaves $left', async ({ held, offered, left }) => {
  const store = await appStore();
  const [pattern] = await optionsNamed('OZDATA20GB');
  if (!pattern) throw new Error('The price list has no data option');
  const option = (name: string) => ({ ...pattern, name, ouid: name });
  const creditableOptions = Object.fromEntries(offered ? [['DATA', offered.map(option)]] : []);
  store.dispatch(fetchAvailableOptionsSuccess({ ...(await velmora.getAvailableOptions()), creditableOptions }));
  store.dispatch(addOptionToNewOffer(option(held)));

  store.dispatch(checkInvalidOptions());
  expect(newOfferOptionsSelector(store.getState()).map(({ name }) => name)).toEqual(left);
});
