import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { lineOf, storeWithLines } from '@test/lines';

import { useValidityLine } from './hooks';

test.each([
  ['ACTIVE', /until your plan renews/],
  ['SUSPENDED', /^undefined$/],
])('for a line that is %s, boosters last: %s', (status, told) => {
  const store = storeWithLines(lineOf('line', { status, nextRenewalDate: Date.now() }));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  expect(String(renderHook(useValidityLine, { wrapper }).result.current)).toMatch(told);
});
