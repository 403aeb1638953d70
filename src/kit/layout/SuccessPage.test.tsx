import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';

import { preview } from '@/device/standIns/preview';

import { SecondaryFullButton } from '../buttons/SecondaryFullButton';
import { SuccessPage, type SuccessPageProps } from './SuccessPage';

const Stack = createStackNavigator();

function show(props: Partial<SuccessPageProps>) {
  const leave = jest.fn();
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="result">
          {() => (
            <SuccessPage
              successTitle="Done"
              successText="All is well"
              confirmButtonText="Home"
              confirmButtonAction={leave}
              {...props}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return leave;
}

afterEach(() => jest.restoreAllMocks());

const more = { secondaryButton: <SecondaryFullButton text="More" /> };
const failed = { error: { title: 'Failed', text: 'Sorry' } };
const pending = { error: { title: 'Running', isPending: true } };

test.each<[string, Partial<SuccessPageProps>, string[]]>([
  ['a success', more, ['Done', 'All is well', 'Home', 'More']],
  ['a failure', failed, ['Failed', 'Sorry', 'Home', 'Get Help']],
  ['the icon of a failure without an error', { icon: true }, ['Done', 'All is well', 'Home']],
  ['a failure with a second button', { ...more, ...failed }, ['Failed', 'Sorry', 'Home', 'More', 'Get Help']],
  ['an operation that is still pending', pending, ['Running', 'Home']],
])('%s', (_, props, texts) => {
  show(props);
  expect(screen.getAllByText(/\w/).map(({ children }) => children.join(''))).toEqual(texts);
});

test('the back key does what the main button does', () => {
  const leave = show({});
  act(() => expect(preview.emit.backKey?.()).toBe(true));
  expect(leave).toHaveBeenCalledTimes(1);
});
