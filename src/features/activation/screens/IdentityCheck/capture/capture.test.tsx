import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@test/appStore';
import { callsTo } from '@test/device';

import { preview } from '@/device/standIns/preview';
import { navigate, navigationRef } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';

import { SelfieCheck } from './SelfieCheck';

const Stack = createStackNavigator();
const Blank = () => null;

const shutter = () => screen.getByRole('button', { name: 'Take Selfie' });
const press = () => act(async () => fireEvent.press(shutter()));

/** Opens the page and presses the shutter. Returns a function that lets the camera fail. */
async function takePicture() {
  let fail = () => {};
  preview.answers['camera.takePicture'] = new Promise((_, reject) => {
    fail = () => reject(new Error('The camera was closed'));
  });
  render(
    <Provider store={await appStore()}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="before" component={Blank} />
          <Stack.Screen name="selfieCheck" component={SelfieCheck} />
          <Stack.Screen name="selfieCheckFailed" component={Blank} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => navigate('selfieCheck'));
  await press();
  expect(shutter()).toBeBusy();
  return () => act(async () => fail());
}

afterEach(() => Toast.hide());

test('a failed picture shows a toast on its page, but not to a customer who has gone back', async () => {
  const fail = await takePicture();
  await fail();
  expect(toastOutlet.current()?.message).toBe('Failed to take the picture');
  Toast.hide();
  screen.unmount();

  const failLater = await takePicture();
  await act(async () => navigationRef.goBack());
  await failLater();
  expect(toastOutlet.current()).toBeNull();
});

test('after another page has covered the camera, the customer can take a new picture', async () => {
  await takePicture();
  await act(async () => navigate('selfieCheckFailed'));
  await act(async () => navigationRef.goBack());
  await press();
  expect(callsTo('camera.takePicture')).toHaveLength(2);
});
