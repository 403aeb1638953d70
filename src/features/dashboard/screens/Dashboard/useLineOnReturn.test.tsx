import { NavigationContainer } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { lineOf, storeWithLines } from '@test/lines';

import { currentSubscriptionOuidSelector, selectSubscription } from '../../state';
import { useLineOnReturn } from './useLineOnReturn';

test.each([
  [['ACTIVE', 'SUSPENDED'], null, 'ACTIVE'],
  [['TERMINATED', 'SUSPENDED'], null, 'SUSPENDED'],
  [['CREATED'], null, 'CREATED'],
  [['ACTIVE', 'CREATED'], 'CREATED', 'ACTIVE'],
  [['PENDING_ACTIVE', 'CREATED'], 'CREATED', 'CREATED'],
  [['ACTIVE', 'PENDING_SUSPENDED'], 'PENDING_SUSPENDED', 'PENDING_SUSPENDED'],
])('with the lines %j, and %s current before, the %s one becomes current', (statuses, before, expected) => {
  const lines = statuses.map(status => lineOf(status, { status }));
  const store = storeWithLines(...lines);
  store.dispatch(selectSubscription(lines.find(({ ouid }) => ouid === before)));

  renderHook(useLineOnReturn, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <NavigationContainer>{children}</NavigationContainer>
      </Provider>
    ),
  });

  expect(currentSubscriptionOuidSelector(store.getState())).toBe(expected);
});
