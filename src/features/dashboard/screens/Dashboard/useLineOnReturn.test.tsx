import { NavigationContainer } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { lineOf, storeWithLines } from '@test/lines';

import { currentSubscriptionOuidSelector, selectSubscription } from '../../state';
import { useLineOnReturn } from './useLineOnReturn';

test.each([
  [['ACTIVE', 'SUSPENDED'], 'ACTIVE'],
  [['TERMINATED', 'SUSPENDED'], 'SUSPENDED'],
  [['CREATED'], 'CREATED'],
])('back from the activation of a new line, of the lines %j the %s one is current', (statuses, expected) => {
  const store = storeWithLines(...statuses.map(status => lineOf(status, { status })));
  store.dispatch(selectSubscription(null));

  renderHook(useLineOnReturn, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <NavigationContainer>{children}</NavigationContainer>
      </Provider>
    ),
  });

  expect(currentSubscriptionOuidSelector(store.getState())).toBe(expected);
});
