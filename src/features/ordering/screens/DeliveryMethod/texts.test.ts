import { EMPTY_ADDRESS, type DeliveryMethodChoice } from '../../state';
import { addressText, methodDescription, methodTitle } from './texts';

afterEach(() => jest.useRealTimers());

const sameDay: DeliveryMethodChoice = {
  id: 'PL',
  type: 'PREMIUM_LOW',
  disabled: false,
  price: 5.3,
  duration: 8,
  characteristics: { DeliveryType: 'PL' },
};

test.each([
  [[12, 44, 59], 'Same Day Delivery', /5pm today/],
  [[12, 45, 0], 'Next Day Delivery', /1pm tomorrow/],
  [[13, 0, 0], 'Next Day Delivery', /1pm tomorrow/],
])('at %j the rider offers "%s"', (time, title, description) => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1, ...time) });
  expect(methodTitle(sameDay)).toBe(title);
  expect(methodDescription(sameDay)).toMatch(description);
  expect(methodDescription({ ...sameDay, disabled: true })).toBe('This option is unavailable at this time.');
});

test.each([
  [{ houseNumber: 'A-1', street1: 'Jalan 1', street2: 'Taman 2', postCode: '50450' }, 'A-1,\nJalan 1, Taman 2,\n50450'],
  [{ houseNumber: ' ', street2: 'Taman 2', city: 'Ipoh', stateOrProvince: 'Perak' }, 'Taman 2,\nIpoh,\nPerak'],
])('an address leaves out blank parts', (address, text) => {
  expect(addressText({ ...EMPTY_ADDRESS, ...address })).toBe(text);
});
