import { AppConfig } from '@/config';
import { withLocalPlatform } from '@test/localPlatform';
import { neverAnswer } from '@test/neverAnswer';

import { httpContent, httpFiles } from './cloudOverHttp';
import { httpFetcher } from './inboxOverHttp';

const local = withLocalPlatform();

beforeEach(() => {
  AppConfig.CLOUD_CONTENT_URL = `${local.url}/content`;
  AppConfig.PHOTO_STORE_URL = `${local.url}/files`;
  AppConfig.INBOX_URL = `${local.url}/inbox`;
});

test('the entries of a collection are sorted by their order', async () => {
  const entries = await httpContent.collection('whatsnew_en');
  expect(entries.slice(0, 3).map(({ id }) => id)).toEqual(['w1', 'w2', 'w3']);
});

test('a file has an address from its upload until its deletion', async () => {
  const name = 'profileImage/AINAX1001.png';
  const bytes = Buffer.from([0xff, 0xd8, 0xff, 0xe0, 0, 0]);
  await expect(httpFiles.address(name)).rejects.toThrow('404');

  await httpFiles.put(name, { path: `data:image/jpeg;base64,${bytes.toString('base64')}`, mime: 'image/jpeg' });
  const served = await fetch(await httpFiles.address(name));
  expect(Buffer.from(await served.arrayBuffer())).toEqual(bytes);

  // Deleting a file that no longer exists is no failure.
  await httpFiles.delete(name);
  await httpFiles.delete(name);
  await expect(httpFiles.address(name)).rejects.toThrow('404');
});

test.each([
  ['content', () => httpContent.collection('whatsnew_en')],
  ['files', () => httpFiles.delete('profileImage/AINAX1001.png')],
  ['messages', () => httpFetcher({ identifier: 'AINAX1001', authenticationKey: 'digest' }, 25).fetchNew()],
])('a request for %s gives up when the service never answers', async (_, ask) => {
  jest.useFakeTimers();
  const send = jest.spyOn(globalThis, 'fetch').mockImplementation(neverAnswer);
  const ended = expect(ask()).rejects.toThrow('unableToJoinServer');
  await jest.advanceTimersByTimeAsync(60_000);
  await ended;
  send.mockRestore();
  jest.useRealTimers();
});
