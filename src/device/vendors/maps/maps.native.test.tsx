import { fireEvent, render, screen } from '@testing-library/react-native';
import * as Location from 'expo-location';
import { createRef } from 'react';
import { Dimensions } from 'react-native';
import { hasGms } from 'react-native-device-info';
import { checkMultiple, requestMultiple } from 'react-native-permissions';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import '@test/vendors';

import { position } from '../../phone/position.native';
import { preview } from '../../standIns/preview';
import type { MapHandle } from './mapTypes';
import { availableMap, StreetMap } from './StreetMap.native';

const mockMoved = jest.fn();

function mockMap(testID: string, methods: string[]) {
  const { useImperativeHandle } = jest.requireActual('react');
  const { View } = jest.requireActual('react-native');
  function FakeMap({ ref, ...props }: { ref: unknown }) {
    useImperativeHandle(ref, () => Object.fromEntries(methods.map(name => [name, mockMoved.bind(null, name)])));
    return <View testID={testID} {...props} />;
  }
  return { __esModule: true, default: FakeMap };
}

jest.mock('react-native-maps', () => mockMap('standard', ['animateToRegion', 'animateCamera']));
jest.mock('@hmscore/react-native-hms-map', () => mockMap('huawei', ['setCameraPosition']));
jest.mock('react-native-device-info', () => ({ hasGms: jest.fn() }));
jest.mock('expo-location', () => ({
  Accuracy: { Balanced: 3, High: 4 },
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  watchPositionAsync: jest.fn(),
}));
jest.mock('react-native-permissions', () => ({
  PERMISSIONS: {
    IOS: { LOCATION_WHEN_IN_USE: 'in use' },
    ANDROID: { ACCESS_FINE_LOCATION: 'exact', ACCESS_COARSE_LOCATION: 'approximate' },
  },
  checkMultiple: jest.fn(),
  requestMultiple: jest.fn(),
}));

afterEach(() => jest.restoreAllMocks());

const point = { latitude: 3, longitude: 101 };
const region = { ...point, latitudeDelta: 0.003, longitudeDelta: 0.003 };

test.each([
  ['Google', 'key', undefined, 'standard'],
  ['Google', undefined, 'file', null],
  ['Huawei', 'key', undefined, null],
  ['Huawei', undefined, 'file', 'huawei'],
  ['Google and Huawei', 'key', undefined, 'standard'],
  ['Google and Huawei', 'key', 'file', 'huawei'],
  ['neither', 'key', 'file', null],
])('with the services of %s, key %s and service file %s the map is %s', async (services, key, file, kind) => {
  jest.replaceProperty(platform, 'os', 'android');
  // A build finds the phone's Huawei services only if it contains Huawei's library.
  preview.answers['device.hasHuaweiServices'] = Boolean(file) && services.includes('Huawei');
  jest.mocked(hasGms).mockResolvedValue(services.includes('Google'));
  Object.assign(AppConfig, { HUAWEI_SERVICES_FILE: file, envConfig: { GOOGLE_API_KEY: key } });
  expect(await availableMap()).toBe(kind);
});

test("an iPhone's map needs no key", async () => {
  jest.replaceProperty(platform, 'os', 'ios');
  Object.assign(AppConfig, { envConfig: {} });
  expect(await availableMap()).toBe('standard');
});

// 360 points, the width of the test's window, show 0.003 degrees at this zoom.
const camera = { center: point, zoom: expect.closeTo(17.36), heading: 0, pitch: 0 };

const huaweiCamera = { target: point, zoom: 19 };
const rest = { standard: region, huawei: { nativeEvent: { target: point } } };

test.each([
  ['ios', 'standard', { initialRegion: region }, ['animateToRegion', region], 'regionChangeComplete'],
  ['android', 'standard', { initialCamera: camera }, ['animateCamera', camera], 'regionChangeComplete'],
  ['android', 'huawei', { camera: huaweiCamera }, ['setCameraPosition', huaweiCamera], 'cameraIdle'],
] as const)('on %s the %s map can be moved, and reports where it comes to rest', (os, kind, first, move, event) => {
  jest.replaceProperty(platform, 'os', os);
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 360, height: 780, scale: 2, fontScale: 1 });
  const [ref, onSettle] = [createRef<MapHandle>(), jest.fn()];
  const props = { kind, ref, onSettle, onReady: jest.fn(), initialRegion: region, label: '', isDark: false };
  render(<StreetMap {...props} />);
  const map = screen.getByTestId(kind);
  expect(map.props).toMatchObject(first);
  // Google's map ends the app if it gets a region too early.
  if (os === 'android') expect(map.props).not.toHaveProperty('initialRegion');
  ref.current?.moveTo(region);
  expect(mockMoved).toHaveBeenLastCalledWith(...move);
  fireEvent(map, event, rest[kind]);
  expect(onSettle).toHaveBeenCalledWith(expect.objectContaining(point));
});

test.each([
  ['ios', { 'in use': 'granted' }, 'granted'],
  ['android', { exact: 'granted', approximate: 'granted' }, 'granted'],
  ['android', { exact: 'blocked', approximate: 'granted' }, 'granted'],
  ['android', { exact: 'denied', approximate: 'denied' }, 'denied'],
] as const)('%s asks once for every permission that suffices, and %j counts as "%s"', async (os, answers, status) => {
  jest.replaceProperty(platform, 'os', os);
  jest.mocked(requestMultiple).mockResolvedValueOnce(Object(answers));
  expect(await position.requestPermission()).toBe(status);
  expect(requestMultiple).toHaveBeenLastCalledWith(Object.keys(answers));
});

test.each([
  ['ios', { 'in use': 'denied' }, 'denied'],
  ['android', { exact: 'denied', approximate: 'granted' }, 'granted'],
] as const)('on %s, %j before a request counts as "%s"', async (os, answers, status) => {
  jest.replaceProperty(platform, 'os', os);
  jest.mocked(checkMultiple).mockResolvedValueOnce(Object(answers));
  expect(await position.permission()).toBe(status);
});

test('a recent position is used without asking for a new one', async () => {
  jest.mocked(Location.getLastKnownPositionAsync).mockResolvedValue(Object({ coords: point }));
  expect(await position.current({ maximumAge: 1000 })).toEqual(point);
  expect(Location.getCurrentPositionAsync).not.toHaveBeenCalled();
});

test('a watch that is stopped before it has started is still removed', async () => {
  const removed = new Promise<void>(remove => jest.mocked(Location.watchPositionAsync).mockResolvedValue({ remove }));
  position.watch(jest.fn())();
  await expect(removed).resolves.toBeUndefined();
});
