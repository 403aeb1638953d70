import { formatValue, getCharacteristicType, type Quantity, type ValueFormat } from './formatValue';

const short = { short: true };

it.each<[Quantity, string, ValueFormat, Quantity]>([
  [3145728, 'VOLUME', {}, '3 GB'],
  ['20971520', 'VOLUME', {}, '20 GB'],
  [1536, 'VOLUME', {}, '1.50 MB'],
  [1536, 'VOLUME', { precision: 1 }, '1.5 MB'],
  [1536, 'VOLUME', { short: true, precision: 1 }, '1.5'],
  [1536, 'VOLUME', { whole: true }, '2 MB'],
  [3.998 * 1048576, 'VOLUME', {}, '4 GB'],
  [9, 'VOLUME', {}, '0 GB'],
  [9, 'VOLUME', short, '0'],
  [10, 'VOLUME', {}, '10 KB'],
  [1048575, 'VOLUME', {}, '1024 MB'],
  [1610612736, 'VOLUME', {}, '1.50 TB'],
  [null, 'VOLUME', {}, '0 GB'],

  [45, 'DURATION', {}, '45s'],
  [60, 'DURATION', {}, '1 min'],
  [90, 'DURATION', {}, '1 min 30s'],
  [119, 'DURATION', short, '1'],
  [120, 'DURATION', {}, '2 mins'],
  [59999, 'DURATION', {}, '999 mins 59s'],
  [60029, 'DURATION', {}, '1000 mins'],
  [60030, 'DURATION', {}, '1001 mins'],
  [0, 'DURATION', {}, '0s'],
  [0, 'DURATION', { unit: 'min' }, '0 min'],
  [0, 'DURATION', short, '0'],

  [550, 'MONETARY', {}, 'RM5.5'],
  [550, 'MONETARY', short, 'RM5.50'],
  [150000, 'MONETARY', {}, 'RM1500'],
  [1005, 'MONETARY', {}, 'RM10.05'],
  [100.5, 'MONETARY', short, 'RM1.01'],
  [null, 'MONETARY', {}, 'RM0'],

  [10, 'SMS', {}, '10 SMS'],
  ['', 'SMS', {}, '0 SMS'],
  [0, 'SMS', short, '0'],
  [30, 'VALIDITY', {}, '30 days'],
  [0, 'VALIDITY', {}, '0 Validity'],
  [0, 'VALIDITY', short, ''],
  ['0', 'VALIDITY', {}, '0 days'],
  [6, 'SPEED', {}, '6 Mbps'],
  [0, 'SPEED', {}, ''],

  ['15 Mbps', 'SPEED', {}, '15 Mbps'],
  ['UNL', 'VOLUME', {}, 'UNL'],
  [undefined, 'VOLUME', {}, undefined],
  [10, 'NUMBER', {}, 10],
])('%p as %s with %j reads %p', (value, kind, format, text) => {
  expect(formatValue(value, kind, format)).toBe(text);
});

it('reduces a name to the first type that it contains', () => {
  const names = ['IDDSMSA', 'OZUPHOTSPOTDATA6GB', 'PASS_5G_DATA', 'ROAMING_DATA', 'ROAMING', 'VALIDITY'];
  expect(names.map(getCharacteristicType)).toEqual(['SMS', 'HOTSPOTDATA', 'DATA', 'DATA', 'ROAMING', 'VALIDITY']);
});
