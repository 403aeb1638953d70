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

test.each([undefined, 'http://platform.example', 'platform.example'])('no release talks to the platform %s', host => {
  expect(check(host)).toThrow('EXPO_PUBLIC_HOST_PROD');
});

test('a release talks to https://platform.example', () => {
  expect(check('https://platform.example')).not.toThrow();
});
