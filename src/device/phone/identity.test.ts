import { platform } from '@/config/platform';

import { getDeviceUniqueId, getPreferenceDeviceId } from './identity';

function webBuildWith(storage: Partial<Storage> | undefined) {
  jest.replaceProperty(platform, 'os', 'web');
  Object.defineProperty(globalThis, 'localStorage', { value: storage, configurable: true });
}

const refuse = (): never => {
  throw new Error('Refused');
};

afterEach(() => {
  jest.restoreAllMocks();
  Reflect.deleteProperty(globalThis, 'localStorage');
});

it('makes the id of a browser once and keeps it', async () => {
  const entries = new Map<string, string>();
  webBuildWith({ getItem: key => entries.get(key) ?? null, setItem: (key, value) => void entries.set(key, value) });
  const id = await getDeviceUniqueId();
  expect(id).toMatch(/^web-[0-9a-f]{1,6}$/);
  expect(id).toBe(`web-${entries.get('Drelm-web-id')}`);
  expect(await getPreferenceDeviceId()).toBe(id);
});

it.each<[string, Partial<Storage> | undefined]>([
  ['absent', undefined],
  ['blocked', { getItem: refuse }],
  ['full', { getItem: () => null, setItem: refuse }],
])('returns a fixed id when the storage is %s', async (_, storage) => {
  webBuildWith(storage);
  expect(await getDeviceUniqueId()).toBe('web-id');
});
