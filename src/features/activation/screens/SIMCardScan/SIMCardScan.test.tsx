import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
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

test.each(['896000000000500001', '8960123456789012345', '8960123456789012345F', '89601234567890123456'])(
  'ignores the other barcodes beside the serial %s',
  async serial => {
    render(
      <Provider store={await appStore()}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name="simCardScan" component={SIMCardScan} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    );
    for (const code of ['9555123456789', 'SIM-STARTER-PACK-1', serial, '123456789012345678']) {
      await act(async () => mockSee?.(code));
    }
    expect(screen.getByPlaceholderText('Enter number').props.value).toBe(serial);
  },
);
