/*
 * Checks how the content lists are read and kept, with a real store and a prepared answer in place
 * of the document store. It also checks how a single document is turned into an item.
 */
import { appStore, untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';

import { preview } from '@/device/standIns/preview';
import type { AppStore } from '@/services/store';

import { contentItemOf, fetchDashboardContentData, whatsNewSelector } from '..';

async function loadContent(store: AppStore, answer: unknown) {
  // The answer must be in place before the dispatch. An Error makes the read fail.
  preview.answers['cloudContent.collection'] = answer;
  store.dispatch(fetchDashboardContentData());
  await untilLoaded(store, 'dashboardContent');
}

afterEach(() => jest.restoreAllMocks());

it('reads a list until one read succeeds, and releases the held message each time', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  const store = await appStore();

  await loadContent(store, new Error('offline'));
  expect(whatsNewSelector(store.getState())).toBeUndefined();

  await loadContent(store, []);
  await loadContent(store, [{ id: 'late' }]);
  expect(whatsNewSelector(store.getState())).toEqual([]);
  // Four reads for three loads: the first two fail, the next two return empty lists, and the third
  // load reads nothing. An empty list counts as read, so "late" never arrives.
  expect(callsTo('cloudContent.collection').flat()).toEqual(['whatsnew_en', 'deals_en', 'whatsnew_en', 'deals_en']);
  expect(callsTo('push.showHeldMessage')).toHaveLength(3);
});

it('ignores an entry that is not a record, and takes only texts and web addresses from a record', () => {
  expect(['story', ['story'], null].map(contentItemOf)).toEqual([undefined, undefined, undefined]);
  // toEqual ignores keys that are undefined, so the rejected addresses needn't be listed.
  expect(contentItemOf({ id: 'a', title: {}, url: 'javascript:alert(1)', img_url: 'file:///a.png' })).toEqual({
    id: 'a',
    title: '',
    sub: '',
  });
});
