import branch from 'branch-sdk';

import { giveVendorSettings } from '@test/vendors';

import { deepLinks } from './deepLinks';

jest.mock('@/config/platform', () => ({ platform: { os: 'web', isPhone: false, isPreview: false, isBrowser: false } }));
jest.mock('branch-sdk', () => ({ __esModule: true, default: { init: jest.fn(), logEvent: jest.fn() } }));

const settled = () => new Promise(resolve => setTimeout(resolve));

test('the web build starts the service with its first event, once, and never without a key', async () => {
  deepLinks.logEvent('esim_selected');
  await settled();
  expect(branch.init).not.toHaveBeenCalled();

  giveVendorSettings();
  deepLinks.logEvent('sim_ordered', { amount: 5 });
  deepLinks.logEvent('sim_ordered_success');
  await settled();
  expect(jest.mocked(branch.init).mock.calls).toEqual([['given']]);
  expect(jest.mocked(branch.logEvent).mock.calls.map(([name, data]) => [name, data])).toEqual([
    ['sim_ordered', { amount: 5 }],
    ['sim_ordered_success', {}],
  ]);
});
