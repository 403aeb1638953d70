import { AppConfig } from '@/config';
import { fetchCustomerFailure } from '@/features/account/state';
import { setContinueActivationCheckpoint } from '@/features/activation/state';
import { fetchDeliveryResourcesSuccess, type DeliveryResource } from '@/features/lines/state';
import { dayjs, t } from '@/i18n';
import type { FormattedSubscription } from '@/platform';
import type { RootState } from '@/services/store';
import { lineOf, storeWithLines } from '@test/lines';

import { setHasRefreshedAtLeastOnce, type OrderKind, type OrderRecord } from '../../../state';
import { lineStatusSelector, type LineStatus } from './lineStatus';
import { statusContent } from './statusContent';

interface Situation {
  line?: Partial<FormattedSubscription>;
  deliveries?: string[];
  isInterrupted?: boolean;
  isRefused?: boolean;
  /** The order that is running. */
  runs?: OrderKind;
  /** The line for which this device has ordered an eSIM that isn't installed yet. */
  eSimOf?: string;
}

/** When the deliveries' SIMs were ordered. */
const ORDER_DATE = 1000;

const deliveryIn = (status: string): DeliveryResource => ({
  ouid: status,
  orderDate: ORDER_DATE,
  deliveryId: status,
  status,
  trackingLink: null,
  deliveryMethod: { id: 'STANDARD_DELIVERY' },
  deliveryAddress: {},
});

function stateOf({ line, deliveries = [], isInterrupted, isRefused, runs, eSimOf }: Situation): RootState {
  const store = storeWithLines(...(line ? [lineOf('line', line)] : []));
  store.dispatch(fetchCustomerFailure(null));
  store.dispatch(fetchDeliveryResourcesSuccess(deliveries.map(deliveryIn)));
  store.dispatch(setContinueActivationCheckpoint(isInterrupted ? 'step3' : null));
  store.dispatch(setHasRefreshedAtLeastOnce());

  const state = store.getState();
  const identification = { identificationType: 'PASSPORT', characteristics: { status: 'INVALID' } };
  const data = isRefused ? { identification, individual: { identifications: [identification] } } : {};
  const orders: OrderRecord[] = [];
  const orderDate = Date.now();
  if (runs) orders.push({ orderDate, kind: runs, line: null, phase: 'running' });
  if (eSimOf) orders.push({ orderDate, kind: 'swap', line: eSimOf, phase: 'completed', hasEsim: true });
  return { ...state, orders, customer: { ...state.customer, data } };
}

const ordered = { status: 'CREATED' };
const portIn = { ...ordered, portability: { characteristics: {} }, orderState: 'IN_PROGRESS' };
const ended = { status: 'TERMINATED', dateTimeCreate: ORDER_DATE };
const off = { renewalStatus: 'OFF' };
const byCustomer = { suspensionReason: 'CUSTOMER' };
const withESim = { products: [{ name: 'RZESIM', productSerialNumber: '8960' }] } as never;
const everything = { isInterrupted: true, deliveries: ['COMPLETED'] };

afterEach(() => jest.restoreAllMocks());

// The last column says whether an app that can't activate SIMs shows the status too.
test.each<[Situation, LineStatus | null, boolean]>([
  [{ ...everything, isRefused: true, line: {} }, null, true],
  [{ ...everything, isRefused: true, line: { ...off, status: 'SUSPENDED' } }, 'identityCheck', true],
  [{ line: {}, runs: 'plan' }, 'planBeingChanged', true],
  [{ line: {}, runs: 'booster' }, null, true],
  [{ line: withESim, eSimOf: 'line' }, 'esimToInstall', true],
  [{ line: withESim, eSimOf: 'another line' }, null, true],
  [{ line: {}, eSimOf: 'line' }, null, true],
  [{ ...everything, line: { ...off, ...byCustomer, status: 'SUSPENDED' } }, 'suspendedByCustomer', true],
  [{ line: { status: 'SUSPENDED', suspensionReason: 'FRAUD' } }, 'suspendedByAgent', true],
  [{ line: { ...byCustomer, status: 'SUSPENDED' }, runs: 'resumption' }, 'beingTurnedOn', true],
  [{ line: { ...byCustomer, status: 'SUSPENDED' }, runs: 'suspension' }, 'suspendedByCustomer', true],
  [{ line: { ...byCustomer, status: 'PENDING_SUSPENDED' } }, 'beingSuspendedByCustomer', true],
  [{ line: { status: 'PENDING_SUSPENDED' } }, 'beingSuspendedByAgent', true],
  [{ ...everything, line: off }, 'lineOff', true],
  [{ ...everything, line: off, runs: 'plan' }, 'beingTurnedOn', true],
  [{ ...everything, line: off, runs: 'booster' }, 'lineOff', true],
  [{}, 'noSim', false],
  [{ runs: 'activation' }, 'activating', false],
  [{ ...everything, runs: 'activation' }, 'activating', false],
  [{ runs: 'simOrder' }, 'simOrdered', false],
  [{ isInterrupted: true }, 'continueActivation', false],
  [{ ...everything, line: portIn }, 'continueActivation', false],
  [{ line: portIn }, 'portInRunning', true],
  [{ line: { ...portIn, orderState: undefined } }, 'portInOrdered', true],
  [{ line: { ...portIn, status: 'PENDING_ACTIVE' }, deliveries: ['COMPLETED'] }, 'portInRunning', true],
  [{ line: portIn, runs: 'activation' }, 'portInRunning', true],
  [{ line: portIn, deliveries: ['COMPLETED'] }, 'simArrived', false],
  [{ line: portIn, deliveries: ['COMPLETED'], runs: 'activation' }, 'activating', false],
  [{ deliveries: ['IN_TRANSIT'] }, 'simOnTheWay', false],
  [{ deliveries: ['CANCELLED'] }, 'simCancelled', false],
  [{ deliveries: ['EXPIRED'] }, 'simCancelled', false],
  [{ deliveries: ['CANCELLED', 'EXPIRED'] }, 'simCancelled', false],
  [{ deliveries: ['CANCELLED', 'COMPLETED'] }, 'simArrived', false],
  [{ deliveries: ['CANCELLED', 'CREATED'] }, 'simOrdered', false],
  [{ deliveries: ['IN_TRANSIT', 'CREATED', 'CANCELLED'] }, 'simOnTheWay', false],
  [{ deliveries: ['IN_TRANSIT', 'COMPLETED'] }, 'simArrived', false],
  [{ deliveries: ['COMPLETED'], line: ended }, 'noSim', false],
  [{ deliveries: ['COMPLETED', 'IN_TRANSIT'], line: ended }, 'simOnTheWay', false],
  [{ deliveries: ['COMPLETED'], line: { ...ended, dateTimeCreate: ORDER_DATE - 1 } }, 'simArrived', false],
  [{ line: ordered }, 'simOrdered', false],
])('%j is %s', (situation, status, isAlwaysShown) => {
  const state = stateOf(situation);
  expect(lineStatusSelector(state)).toBe(status);
  jest.replaceProperty(AppConfig, 'canActivateSIM', false);
  expect(lineStatusSelector(state)).toBe(isAlwaysShown ? status : null);
});

test('does not say "no SIM" before everything is loaded', () => {
  const state = stateOf({});
  expect(
    lineStatusSelector({ ...state, dashboard: { ...state.dashboard, hasRefreshedAtLeastOnce: false } }),
  ).toBeNull();
  expect(lineStatusSelector({ ...state, customer: { ...state.customer, fetching: true } })).toBeNull();
  expect(lineStatusSelector({ ...state, subscriptions: { entities: {} } })).toBe('unknown');
});

describe('a line that is off', () => {
  test.each([
    [45, '15 days', 'in 45 days'],
    [90, '0 days', 'in 60 days'],
    [59, '1 day', 'in 59 days'],
    [1, '59 days', 'tomorrow'],
    [-3, '60 days', 'in 0 days'],
  ])('and ends in %i days has been inactive for %s and is terminated %s', (distance, inactive, left) => {
    const end = dayjs().add(distance, 'day').startOf('day');
    const { title, text } = statusContent.lineOff({ dark: false, terminationDate: end.valueOf() });
    expect(title).toMatch(new RegExp(` ${inactive}$`));
    expect(text).toContain(` ${left} (${end.format('DD MMMM YYYY')})`);
  });

  test('without an end counts no days', () => {
    const { title, text, button } = statusContent.lineOff({ dark: false, terminationDate: null });
    expect([title, text, button?.action]).toEqual([t('Dashboard.Plan.shortPlanLineOff'), undefined, 'reactivate']);
  });
});
