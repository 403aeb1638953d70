import { getFlag } from './Flag';

test.each([
  ['THA', 'th.png'],
  ['Tha', 'th.png'],
  ['USAHI', 'us.png'],
  ['AUST', 'au.png'],
  ['CIV', 'ci.png'],
  ['SLE', 'sl.png'],
  ['', 'default-flag.gif'],
  [undefined, 'default-flag.gif'],
])('the flag of %j is %s', (id, file) => {
  expect(getFlag(id)).toEqual({ testUri: expect.stringContaining(`/${file}`) });
});

test.each(['MYS', 'constructor'])('%s has no flag', id => {
  expect(getFlag(id)).toBeUndefined();
});
