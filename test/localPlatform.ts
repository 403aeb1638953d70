import { AppConfig, platformEndpoints } from '@/config';
import { clearToken } from '@/platform';

import { startPlatform, type RunningPlatform } from '../devserver/server';
import { controlClient } from '../e2e/support/control';

export interface LocalPlatformOptions {
  readonly orderDelay?: number;
  /** "once" is for a file whose tests only look, and share what the first one has drawn. */
  readonly reset?: 'forEachTest' | 'once';
}

/** Gives the tests of a file a local platform of their own, reset and signed out before each of them. */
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
