import { AppConfig, platformEndpoints } from '@/config';
import { clearToken } from '@/platform';

import { startPlatform, type RunningPlatform } from '../devserver/server';
import { controlClient } from '../e2e/support/control';

export interface LocalPlatformOptions {
  readonly orderDelay?: number;
  /** Use "once" for a file whose tests only look at the same drawn pages and change nothing. */
  readonly reset?: 'forEachTest' | 'once';
}

/** Starts a local platform for the tests of a file. Before each test it is reset, and the app is signed out. */
export function withLocalPlatform({ orderDelay = 0, reset = 'forEachTest' }: LocalPlatformOptions = {}) {
  let platform: RunningPlatform;

  beforeAll(async () => {
    platform = await startPlatform({ port: 0, orderDelay });
    Object.assign(AppConfig, platformEndpoints('dev', platform.url));
  });
  const before = reset === 'once' ? beforeAll : beforeEach;
  before(() => Promise.all([controlClient(platform.url).reset(), clearToken()]));
  afterAll(() => platform.close());

  return {
    get url() {
      return platform.url;
    },
    get control() {
      return controlClient(platform.url);
    },
  };
}
