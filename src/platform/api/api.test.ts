import { VelmoraAPI } from './VelmoraAPI';

const config = () => ({ baseUrl: '/api', adaptorUrl: '/adaptor', uiUrl: '/ui', channel: 'APP_IOS' as const });

type Call = (api: VelmoraAPI) => Promise<unknown>;

async function addressOf(call: Call) {
  const fetch = jest.fn().mockResolvedValue([]);
  await call(new VelmoraAPI(config, fetch));
  return fetch.mock.calls[0][0];
}

const period = { begin: 1, end: 2 };

it.each<[string, Call]>([
  [
    '/api/private/v1/usage/subscriptionOuid/7?filters=%7B%22begin%22:1,%22end%22:2%7D',
    api => api.fetchUsages('7', period),
  ],
  [
    '/api/private/v1/paymentRequest?filters=%7B%22begin%22%3A1%2C%22end%22%3A2%7D',
    api => api.fetchPaymentRequests(period),
  ],
  [
    '/api/private/v1/usageAggregate/subscriptionOuid/7?filters=period=DAY;begin=1;end=2',
    api => api.fetchUsageAggregate('7', { period: 'DAY', ...period }),
  ],
  ['/api/private/v1/appliedBillingCharge', api => api.fetchCharges({ begin: 0, end: 2 })],
  ['/api/private/v1/file?filters=beginDate=0', api => api.getDocumentList({ beginDate: 0 })],
  ['/api/private/v1/product', api => api.fetchProducts({ begin: 1.5, end: 2 })],
  ['/api/private/v1/product?filters=%7B%22status%22:%22ACTIVE%22%7D', api => api.fetchProducts({ status: 'ACTIVE' })],
  [
    '/api/v1/resource?filters=%7B%22resourceSerialNumber%22:%7B%22like%22:%22%23%26%2B%5C%22%22%7D,%22resourceSpecificationOuid%22:%2211%22%7D',
    api => api.fetchResourcesWithFilters({ resourceSpecificationOuid: '11', like: '#&+"' }),
  ],
  ['/api/private/v1/voucher/..%2Flogout%3Fa%23b%26c', api => api.fetchVoucher('../logout?a#b&c')],
  ['/ui/v1/portability/operator/0123', api => api.getOperator('0123')],
])('asks %s', async (address, call) => {
  expect(await addressOf(call)).toBe(address);
});

it('sends nothing for an argument that would climb the path', async () => {
  await expect(addressOf(api => api.deleteSandBoxByUuid('..'))).rejects.toThrow('path');
});

it('writes the nulls of a login', async () => {
  const fetch = jest.fn().mockResolvedValue(null);
  const credentials = { email: 'aina@example.com', password: 'secret', rememberMe: true };
  await new VelmoraAPI(config, fetch).login({ ...credentials, language: null, deviceId: null });
  expect(fetch.mock.calls[0][1].body).toEqual({
    ...credentials,
    customerPreference: { language: null, deviceId: null },
  });
});

it.each([null, 'text', {}])('fails a list that is answered with %j', async answer => {
  await expect(new VelmoraAPI(config, async () => answer).fetchProductOfferings()).rejects.toThrow();
});
