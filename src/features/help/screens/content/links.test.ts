import { AppConfig } from '@/config';
import { helpDeskUrls } from '@/config/endpoints';
import { preview } from '@/device/standIns/preview';
import { deeplinkParamsSelector, deeplinkSelector } from '@/features/dashboard/state';
import { appStore } from '@test/appStore';
import { callsTo } from '@test/device';
import '@test/vendors';

import { onTapUrl, openFromArticle, openOutside } from './links';

/** The customer is signed out, so a route that she asks for stays in the store. */
async function outcomeOf(follow: (url: string) => Promise<void>, url: string) {
  const store = await appStore();
  await follow(url);
  const route = deeplinkSelector(store.getState());
  if (route) return [...route, deeplinkParamsSelector(store.getState())];
  if (callsTo('deepLinks.open').length > 0) return 'service';
  return callsTo('links.open').length > 0 ? 'outside' : 'nothing';
}

test.each([
  ['zorbik://connected/topUp', ['topUp', {}]],
  ['velmora://timeline/a/b', ['timeline', { 0: 'a', 1: 'b' }]],
  ['pelvar://topUp?x=1', ['topUp?x=1', {}]],
  ['https://GO.example/offer?next=zorbik://topUp', 'service'],
  ['https://go.example.evil.test/', 'outside'],
  ['https://go.example@evil.test/?go.example', 'outside'],
  ['tel:123', 'outside'],
  ['unknown://thing', 'nothing'],
])('%s leads to %j', async (url, outcome) => {
  AppConfig.LINK_DOMAIN = 'go.example';
  expect(await outcomeOf(onTapUrl, url)).toEqual(outcome);
});

test.each(['https://go.example/offer', 'no address'])('without a link domain "%s" is not the service\'s', async url => {
  expect(await outcomeOf(onTapUrl, url)).not.toBe('service');
});

test.each([
  'javascript:alert(1)//zorbik://topUp',
  ' \n JavaScript:alert(1)',
  '\u0001java\tscript:alert(1)',
  'VBScript:x',
  'data:text/html,x',
  'blob:https://x/1',
  'FILE:///etc/hosts',
])('%j opens nothing, even where the system would', async url => {
  preview.answers['links.canOpen'] = true;
  expect([await outcomeOf(onTapUrl, url), await outcomeOf(openOutside, url)]).toEqual(['nothing', 'nothing']);
});

test.each([
  ['/hc/en-us/articles/7', 'https://desk.example/hc/en-us/articles/7'],
  ['articles/7', 'https://desk.example/hc/en-us/articles/7'],
  ['https://other.example/a', 'https://other.example/a'],
  ['#further-down', undefined],
  ['javascript:alert(1)', undefined],
])('the link "%s" of an article opens %s', async (url, opened) => {
  AppConfig.FAQ_URLS = helpDeskUrls('https://desk.example');
  await outcomeOf(openFromArticle, url);
  expect(callsTo('links.open')[0]?.[0]).toBe(opened);
});

test("nothing opens when the system's check fails", async () => {
  preview.answers['links.canOpen'] = new Error('refused');
  expect(await outcomeOf(onTapUrl, 'zorbik://topUp')).toBe('nothing');
});
