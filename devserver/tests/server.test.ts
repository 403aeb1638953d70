import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';

import { sampleLogins } from '../data/customers';
import type { Answer } from '../orders/journal';
import type { Customer } from '../records';
import { startPlatform } from '../server';
import { platformForTests, PRIVATE, PUBLIC, signIn, tryToSignIn, under } from './client';

const platform = platformForTests();
const get = (address: string, headers?: Record<string, string>) => fetch(platform.url + address, { headers });
const tokenOfAina = async () =>
  (await tryToSignIn(platform.url, 'aina@example.com', 'Sample-pass-1')).headers.get('Authorization') ?? '';

test("two servers in one process don't see each other's orders, sessions or numbers", async () => {
  const other = await startPlatform({ port: 0, orderDelay: 20 });
  try {
    const [here, there] = await Promise.all([platform.signIn('aina'), signIn(other.url, 'aina')]);
    const [, { uuid }] = await Promise.all([
      here.buy('TOPUP', under('50001', 'TZDATA_10GB')),
      there.buy('ACT', { ACT_WALLET: { price: 100 } }),
    ]);
    expect([await here.wallet(), await there.wallet()]).toEqual([550, 2650]);
    expect(await there.namesOn('50001')).not.toContain('TZDATA_10GB');
    expect((await here.send('GET', `${PRIVATE}/productOrder/sandBoxUuid/${uuid}`)).status).toBe(404);
    expect(
      (await fetch(`${other.url}${PRIVATE}/login`, { headers: { Authorization: await tokenOfAina() } })).status,
    ).toBe(401);
  } finally {
    await other.close();
  }
});

test('a reset ends the orders that are running', async () => {
  const dina = await platform.signIn('dina');
  await platform.control.nextOrder({ after: 300 });
  const number = { parent: '100', product: { resourceOuid: '61001' } };
  expect((await dina.order('SIGNUP', { SPELVAR: {}, RZMSISDN: number })).status).toBe('VALIDATED');
  await platform.control.reset();
  await new Promise(resolve => setTimeout(resolve, 400));
  expect(await platform.visitor.ask('GET', `${PUBLIC}/resource/resourceSpecificationOuid/11`)).toHaveLength(40);
});

test.each([{ drop: true }, { status: 500 }, { body: '<html>' }])(
  'an order is carried out and listed as it was sent, although its answer is lost: %j',
  async fault => {
    const aina = await platform.signIn('aina');
    await platform.control.answer({ method: 'POST', path: '/productOrder', delivered: true, ...fault });
    const order = await aina.orderOf('TOPUP', under('50001', 'TZDATA_10GB'), { orderDate: 1234 });
    const answer = aina.ask('POST', `${PRIVATE}/productOrder`, order);
    await expect(answer).rejects.toThrow();
    expect(await aina.read('/productOrder')).toContainEqual(
      expect.objectContaining({ uuid: expect.any(String), category: 'TOPUP', orderDate: 1234 }),
    );
  },
);

test('an order that arrives twice with the same date is carried out once, and its answer repeated', async () => {
  const [aina, imran] = [await platform.signIn('aina'), await platform.signIn('imran')];
  const booster = (orderDate: number, more?: object) =>
    aina.ask<Answer>('POST', `${PRIVATE}/productOrder`, { ...order, orderDate, ...more });
  const order = await aina.orderOf('TOPUP', under('50001', 'TZDATA_10GB'));

  await booster(1, { state: 'HELD' });
  const first = await booster(1);
  expect(await booster(1)).toEqual(first);
  const next = await booster(2);
  const hers = await imran.order('TOPUP', under('50601', 'TZDATA_5GB'), { orderDate: 1 });
  for (const { uuid } of [next, hers]) expect(uuid).not.toBe(first.uuid);

  const { length } = (await platform.control.customer('aina@example.com')).productOrder.filter(
    ({ category }) => category === 'TOPUP',
  );
  expect(length).toBe(2);
});

test('each of a thousand requests at once gets the answer for its own customer', async () => {
  const askers = await Promise.all(
    sampleLogins.map(async login => ({ ...login, client: await platform.signIn(login.email.replace(/@.*/, '')) })),
  );
  const askings = Array.from({ length: Math.ceil(1000 / askers.length / 3) }).flatMap(() =>
    askers.flatMap(({ email, password, client }, index) => [
      expect(tryToSignIn(platform.url, email, password).then(response => response.json())).resolves.toMatchObject({
        externalId: expect.stringMatching(`${1001 + index}$`),
      }),
      expect(client.read<Customer['login']>('/login')).resolves.toMatchObject({ email }),
      expect(client.read('/customer/connected')).resolves.toMatchObject({ ouid: `2000${index + 1}` }),
    ]),
  );
  await Promise.all(askings);
});

const ORDER = `POST ${PRIVATE}/productOrder`;

test.each([
  ['broken JSON', ORDER, '{"category":', 400],
  ['JSON null', ORDER, 'null', 400],
  ['a list for an object', `POST ${PUBLIC}/login/jwt`, '[]', 400],
  ['an item that is null', ORDER, '{"category":"TOPUP","orderItems":[null]}', 400],
  ['text for a number', ORDER, '{"category":"CHANGEPLAN","orderItems":[],"expectedCompletionDate":"soon"}', 400],
  [
    '"__proto__" as a key',
    `PATCH ${PRIVATE}/login/customerPreference`,
    '{"characteristics":{"__proto__":{"a":1}}}',
    400,
  ],
  ['filters that are no JSON', `GET ${PRIVATE}/paymentRequest?filters=%7Bbegin`, undefined, 400],
  ['filters that are badly encoded', `GET ${PUBLIC}/resource?filters=%E0%A4%A`, undefined, 400],
  ['a path that is badly encoded', `GET ${PRIVATE}/voucher/%E0%A4%A`, undefined, 400],
  ['a body without its fields', 'POST /apiui/v1/delivery/eligibility', '{}', 400],
  ['no body', `PUT ${PUBLIC}/login/reset/password`, undefined, 400],
  ['an unknown uuid', `GET ${PRIVATE}/productOrder/sandBoxUuid/nothing`, undefined, 404],
  ["somebody else's delivery", `GET ${PRIVATE}/resourceDeliveryEvent/deliveryId/D200061`, undefined, 404],
  ['the adaptor root', 'GET /apiadaptor/v1/mnp/operator/0123', undefined, 404],
  ['too large a body', `POST ${PUBLIC}/login/jwt`, `"${'a'.repeat(1_100_000)}"`, 413],
])('bad input is answered with a text that a page of another port may read: %s', async (_, route, body, status) => {
  const [method, address = ''] = route.split(' ');
  const Authorization = await tokenOfAina();
  const headers = {
    Authorization,
    Origin: 'http://localhost:8081',
    ...(body && { 'Content-Type': 'application/json' }),
  };
  const response = await fetch(platform.url + address, { method, headers, body });
  expect([response.status, await response.json()]).toEqual([status, { message: expect.any(String) }]);
  expect(response.headers.get('Access-Control-Allow-Origin')).toBe(headers.Origin);
  expect((await get(`/velmora${PRIVATE}/login`, { Authorization })).status).toBe(200);
});

test('an error inside a handler is answered with 500 and logged in one line', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const aina = await platform.signIn('aina');
  await platform.visitor.ask('PATCH', '/__control/customers/aina@example.com', { voucher: [null] });
  expect((await aina.send('GET', `${PRIVATE}/voucher/WELCOME5`)).status).toBe(500);
  expect(error).toHaveBeenCalledTimes(1);
});

test('only pages of localhost may read answers, and none of them the controls or the mails', async () => {
  const local = { Origin: 'http://localhost:8081' };
  const preflight = await fetch(`${platform.url}${PRIVATE}/login`, { method: 'OPTIONS', headers: local });
  expect([preflight.status, preflight.headers.get('Access-Control-Allow-Headers')]).toEqual([
    204,
    expect.stringContaining('Pragma'),
  ]);
  expect((await get(`${PRIVATE}/login`, local)).headers.get('Access-Control-Expose-Headers')).toContain(
    'Authorization',
  );
  expect(
    (await get('/ping', { Origin: 'http://localhost.example.com' })).headers.has('Access-Control-Allow-Origin'),
  ).toBe(false);
  for (const address of ['/__control/mails', '/velmora/__control/mails', '/%5F_control/mails', '/mail', '/mail/']) {
    const { status, headers } = await get(address, local);
    expect([address, status, headers.has('Access-Control-Allow-Origin')]).toEqual([address, 403, false]);
  }
});

test('free numbers are searched by their digits', async () => {
  const filters = encodeURI(
    JSON.stringify({ resourceSerialNumber: { like: '1063' }, resourceSpecificationOuid: '11' }),
  );
  expect(await platform.visitor.ask('GET', `${PUBLIC}/resource?filters=${filters}`)).toMatchObject([
    { resourceSerialNumber: '01150001063' },
  ]);
});

test('prepared answers hold for as many requests as asked, and the requests are listed', async () => {
  const aina = await platform.signIn('aina');
  await platform.control.answer({ method: 'POST', path: '/individual', status: 409 });
  await platform.control.answer({ path: '/individual', status: 503, times: 2 });
  await platform.control.answer({ path: '/individual', renewToken: true });
  const ask = () => aina.send('GET', `${PRIVATE}/individual`);
  await ask();
  await ask();
  const Authorization = (await ask()).headers.get('Authorization') ?? '';
  await get(`${PRIVATE}/individual`, { Authorization });
  const requests = await platform.control.requests('/individual');
  expect(requests).toMatchObject([503, 503, 200, 200].map(status => ({ status, customer: 'aina@example.com' })));
});

test('every picture of the news is served, can be stored as a photo, and deleted; a page cannot', async () => {
  const stories = await platform.visitor.ask<{ img_url: string }[]>('GET', '/content/whatsnew_ms');
  const photo = `${platform.url}/files/profileImage/AINAX1001.png`;
  expect(stories).not.toEqual([]);
  for (const { img_url } of stories) {
    const body = await (await fetch(img_url)).arrayBuffer();
    expect((await fetch(photo, { method: 'PUT', body })).status).toBe(200);
    expect((await (await fetch(photo)).arrayBuffer()).byteLength).toBe(body.byteLength);
  }
  expect(
    (await fetch(photo, { method: 'PUT', headers: { 'Content-Type': 'image/png' }, body: '<script>' })).status,
  ).toBe(400);
  expect([(await fetch(photo, { method: 'DELETE' })).status, (await fetch(photo)).status]).toEqual([200, 404]);
});

test('the pictures have their letters, loaded as `npm start` does it', async () => {
  const program = `
    const { require } = await import('tsx/cjs/api');
    const { render } = require('./devserver/routes/pictures.ts', import.meta.url);
    const draw = text => render('<svg xmlns="http://www.w3.org/2000/svg" width="90" height="90">' + text + '</svg>');
    console.log((await draw('<text y="50">A</text>')).equals(await draw('')) ? 'blank' : 'drawn');`;
  const args = ['--input-type=module', '--eval', program];
  const { stdout } = await promisify(execFile)(process.execPath, args, { cwd: path.join(__dirname, '../..') });
  expect(stdout.trim()).toBe('drawn');
});

test('the page of mails escapes what it shows', async () => {
  const items = { LOGIN: { characteristics: { email: '<i>@example.com', password: 'Long-enough' } }, INDIVIDUAL: {} };
  await platform.visitor.ask('POST', `${PUBLIC}/productOrder`, await platform.visitor.orderOf('REGISTRATION', items));
  const page = await (await get('/mail')).text();
  expect(page).toContain((await platform.control.mails())[0]?.code);
  expect(page).not.toContain('<i>');
});

test("the app's page answers every address but the platform's own", async () => {
  const preview = mkdtempSync(path.join(tmpdir(), 'preview-'));
  writeFileSync(path.join(preview, 'index.html'), 'the app');
  const { url, close } = await startPlatform({ port: 0, preview });
  const open = async (address: string) => (await fetch(url + address, { headers: { Accept: 'text/html' } })).text();
  try {
    for (const address of ['/', '/ios', '/assets/index.html']) expect(await open(address)).toBe('the app');
    // Old invitation links have the code in this address.
    expect((await fetch(`${url}/assets/index.html?code=X1`)).url).toBe(`${url}/?code=X1`);
    for (const address of ['/api/v1/nothing', '/velmora/nothing', '/static/label/label_xx.json']) {
      expect(JSON.parse(await open(address))).toEqual({ message: 'Not found' });
    }
  } finally {
    await close();
    rmSync(preview, { recursive: true });
  }
});

test('a long answer is compressed for a client that takes that', async () => {
  const [packed, plain] = await Promise.all([
    get(`${PUBLIC}/productOffering`, { 'Accept-Encoding': 'gzip' }),
    get(`${PUBLIC}/productOffering`, { 'Accept-Encoding': 'identity' }),
  ]);
  expect([packed, plain].map(({ headers }) => headers.get('Content-Encoding'))).toEqual(['gzip', null]);
  expect(packed.headers.get('Vary')).toMatch(/Origin/);
  expect(await packed.json()).toEqual(await plain.json());
});
