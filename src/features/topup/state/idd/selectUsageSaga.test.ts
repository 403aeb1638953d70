import { runSaga } from 'redux-saga';

import { selectUsage } from '@/features/dashboard/state';
import { navigate } from '@/services/navigation';
import { lineOf, storeWithLines } from '@test/lines';

import { goToInternationalTopUpOfZone } from './actions';
import { selectUsageSaga } from './selectUsageSaga';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

it.each([
  { label: 'IDDVOICEB_CREDIT', line: {}, leadsTo: [goToInternationalTopUpOfZone('B')] },
  { label: 'IDD_CREDIT', line: {}, leadsTo: ['international'] },
  { label: 'DATA_CREDIT', line: {}, leadsTo: ['booster'] },
  { label: undefined, line: {}, leadsTo: ['booster'] },
  { label: 'DATA_CREDIT', line: { status: 'SUSPENDED' }, leadsTo: [] },
  { label: 'IDDVOICEB_CREDIT', line: { renewalStatus: 'OFF' }, leadsTo: [] },
])('a tap on $label of the line $line leads to $leadsTo', async ({ label, line, leadsTo }) => {
  const { getState } = storeWithLines({ ...lineOf('a'), ...line });
  const steps: unknown[] = [];
  jest.mocked(navigate).mockImplementation(route => void steps.push(route));

  const tap = selectUsage(label ? { label, currentValue: 1 } : undefined);
  await runSaga({ getState, dispatch: action => steps.push(action) }, selectUsageSaga, tap).toPromise();
  expect(steps).toEqual(leadsTo);
});
