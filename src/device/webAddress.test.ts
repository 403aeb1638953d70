import { isWebAddress } from './webAddress';

test.each([
  ['https://example.com/terms', true],
  ['HTTP://example.com', true],
  ['javascript:alert(1)//https://example.com', false],
  [' javascript:alert(1)', false],
  ['data:text/html,hello', false],
  ['file:///data/app', false],
  ['content://contacts', false],
  ['//example.com', false],
  ['httpx://example.com', false],
])('%j is a web address: %j', (address, expected) => {
  expect(isWebAddress(address)).toBe(expected);
});
