import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@test/appStore';

import type { CameraProps } from '@/device/phone/camera/cameraTypes';

import { SIMCardScan } from '.';

let mockSee: CameraProps['onBarcode'];

jest.mock('@/device/phone/camera/Camera', () => ({
  Camera({ onBarcode }: CameraProps) {
    mockSee = onBarcode;
  },
}));

const Stack = createStackNavigator();

async function open() {
  render(
    <Provider store={await appStore()}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="simCardScan" component={SIMCardScan} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return screen.getByPlaceholderText('Enter number');
}

test('takes all digits of a pasted number, and nothing else', async () => {
  const field = await open();
  // A phone would cut the text before the app can remove the spaces.
  expect(field).not.toHaveProp('maxLength');
  fireEvent.changeText(field, '8960 0000 0000 5000-012');
  expect(field.props.value).toBe('896000000000500001');
});

test.each(['896000000000500001', '8960123456789012345', '8960123456789012345F', '89601234567890123456'])(
  'ignores the other barcodes beside the serial %s',
  async serial => {
    const field = await open();
    for (const code of ['9555123456789', 'SIM-STARTER-PACK-1', serial, '123456789012345678']) {
      await act(async () => mockSee?.(code));
    }
    expect(field.props.value).toBe(serial);
  },
);
