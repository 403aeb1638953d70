import type * as Module from './checkSettings';

function check(host?: string) {
  jest.replaceProperty(process, 'env', {
    NODE_ENV: 'test',
    SETTINGS_REPORTED: 'true',
    EXPO_PUBLIC_ENVIRONMENT: 'prod',
    EXPO_PUBLIC_HOST_PROD: host,
  });
  jest.resetModules();
  return jest.requireActual<typeof Module>('./checkSettings').checkSettings;
}

afterEach(() => jest.restoreAllMocks());

test.each([undefined, 'http://platform.example', 'platform.example'])(
  'a release cannot be built for the platform %s',
  host => {
    expect(check(host)).toThrow('EXPO_PUBLIC_HOST_PROD');
  },
);

test('a release can be built for https://platform.example', () => {
  expect(check('https://platform.example')).not.toThrow();
});
