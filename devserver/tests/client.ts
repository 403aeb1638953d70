// Asks a started platform over HTTP, the way the app does.
import { controlClient } from '../../e2e/support/control';
import { sampleLogins } from '../data/customers';
import type { Offering } from '../data/offering';
import type { Fields } from '../input';
import type { Answer } from '../orders/journal';
import type { Customer, ProductOrder } from '../records';
import { startPlatform, type RunningPlatform } from '../server';

export const PUBLIC = '/api/v1';
export const PRIVATE = '/api/private/v1';

export interface ItemDetails {
  action?: string;
  /** The line's ouid, or "100" in an order that creates the line. */
  parent?: string;
  /** The catalogue's amount before tax by default. */
  price?: unknown;
  characteristics?: Fields;
  product?: Fields;
}

function clientOf(url: string, token?: string) {
  const send = (method: string, path: string, body?: unknown) =>
    fetch(url + path, {
      method,
      headers: {
        ...(token && { Authorization: token }),
        ...(body !== undefined && { 'Content-Type': 'application/json' }),
      },
      body: JSON.stringify(body),
    });

  async function ask<Value>(method: string, path: string, body?: unknown): Promise<Value> {
    const response = await send(method, path, body);
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    return response.json();
  }

  const read = <Value>(path: string) => ask<Value>('GET', PRIVATE + path);
  const poll = (uuid: string) => read<ProductOrder>(`/productOrder/sandBoxUuid/${uuid}`);

  async function itemsOf(items: Record<string, ItemDetails>) {
    const catalogue = await ask<Offering[]>('GET', `${PUBLIC}/productOffering`);
    return Object.entries(items).map(([name, { action = 'ADD', parent, characteristics, product, ...details }]) => {
      const offering = catalogue.find(candidate => candidate.name === name);
      const amount = details.price ?? offering?.productsOfferingPrices[0].price.dutyFreeAmount;
      return {
        action,
        productOfferingOuid: offering?.ouid,
        product: {
          name,
          characteristics,
          productPrices: [{ price: { dutyFreeAmount: amount, taxIncludedAmount: amount } }],
          productRelationships: parent ? [{ type: 'PARENT', targetProductOuid: parent }] : [],
          ...product,
        },
      };
    });
  }

  const orderOf = async (category: string, items: Record<string, ItemDetails>, more?: Fields) => ({
    category,
    state: 'ACKNOWLEDGED',
    orderItems: await itemsOf(items),
    ...more,
  });

  const order = async (...args: Parameters<typeof orderOf>) =>
    ask<Answer>('POST', `${PRIVATE}/productOrder`, await orderOf(...args));

  async function endOf({ uuid, errorCodeList }: Answer) {
    expect(errorCodeList).toEqual([]);
    for (;;) {
      const followed = await poll(uuid);
      if (followed.state !== 'IN_PROGRESS') return followed;
      await new Promise(resolve => setTimeout(resolve, 5));
    }
  }

  return {
    send,
    ask,
    read,
    poll,
    itemsOf,
    orderOf,
    order,
    endOf,
    /** Places an order and expects it to complete. */
    async buy(...args: Parameters<typeof orderOf>) {
      const ended = await endOf(await order(...args));
      expect(ended.state).toBe('COMPLETED');
      return ended;
    },
    wallet: async () => (await read<Customer['accountWallet']>('/billing/accountWallet')).amount,
    async namesOn(line: string) {
      const products = await read<Customer['product']>('/product');
      return products
        .filter(product => product.productRelationships[0]?.targetProductOuid === line)
        .map(({ name }) => name)
        .sort();
    },
    /** Returns the buckets of a phone number by name, each as [what is left, the full amount]. */
    async buckets(number: string) {
      const buckets = await read<Customer['networkBucket'][string]>(`/networkBucket/${number}`);
      expect(new Set(buckets.map(({ name }) => name)).size).toBe(buckets.length);
      return Object.fromEntries(
        buckets.map(({ name, value, characteristics }) => [name, [value, Number(characteristics.maxValue)]]),
      );
    },
    lastPayment: async () => (await read<Customer['paymentRequest']>('/paymentRequest')).at(-1),
  };
}

export type Client = ReturnType<typeof clientOf>;

export const tryToSignIn = (url: string, email: string, password: string) =>
  clientOf(url).send('POST', `${PUBLIC}/login/jwt`, { email, password });

export async function signIn(url: string, name: string, password?: string) {
  const email = `${name}@example.com`;
  const response = await tryToSignIn(
    url,
    email,
    password ?? sampleLogins.find(login => login.email === email)?.password ?? '',
  );
  expect(response.status).toBe(200);
  return clientOf(url, response.headers.get('Authorization') ?? undefined);
}

/** Starts one server for the test file, and resets it before each test. */
export function platformForTests() {
  let platform: RunningPlatform;
  beforeAll(async () => {
    platform = await startPlatform({ port: 0, orderDelay: 0 });
  });
  beforeEach(() => controlClient(platform.url).reset());
  afterEach(() => jest.restoreAllMocks());
  afterAll(() => platform.close());
  return {
    get url() {
      return platform.url;
    },
    get control() {
      return controlClient(platform.url);
    },
    get visitor() {
      return clientOf(platform.url);
    },
    signIn: (name: string, password?: string) => signIn(platform.url, name, password),
  };
}

/** Makes the items for these offerings, all under one line. */
export const under = (parent: string, ...names: string[]) => Object.fromEntries(names.map(name => [name, { parent }]));
