import { fetchDashboardData, selectSubscription, visibleSubscriptionsSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { signedInStore, until, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { renameLine } from './saga';

withLocalPlatform();

test('after a refused name the next save holds the old name, and the order that was chosen', async () => {
  const store = await signedInStore('aina');
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  const [mine, second, tablet] = visibleSubscriptionsSelector(store.getState());
  if (!mine || !second || !tablet) throw new Error('Aina has three lines');
  const save = jest.spyOn(velmora, 'changePhoneLinesPreferences').mockResolvedValue();

  store.dispatch(selectSubscription(second));
  save.mockImplementation(async lines => {
    if (lines.some(({ alias }) => alias === 'Refused')) throw new Error('Refused');
  });
  store.dispatch(renameLine(mine.line, 'Refused'));
  await until(store, state => state.phoneLinesEditing.data.some(({ alias }) => alias === 'Mine'));
  store.dispatch(renameLine(tablet.line, 'Slate'));

  expect(save.mock.lastCall?.[0].map(({ alias }) => alias)).toEqual(['', 'Mine', 'Slate']);
});
