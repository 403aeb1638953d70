import { aBundle } from '@test/records';

import { addTopUpToSelection } from './actions';
import { topUpsReducer } from './reducer';

const [a, b, c] = [aBundle('a'), aBundle('b'), aBundle('c')];
const newA = { ...a, name: 'new a' };

it.each<[string, Parameters<typeof addTopUpToSelection>, string[]]>([
  ['adds one', [c], ['a', 'b', 'c']],
  ['swaps one for another', [c, a], ['b', 'c']],
  ['removes one', [undefined, a], ['b']],
  ['removes nothing that is not there', [undefined, c], ['a', 'b']],
  ['removes before it adds', [a, a], ['b', 'a']],
  ['replaces a selected offer that is added alone', [newA], ['new a', 'b']],
  ['keeps a selected offer that is added again in a list', [[newA, c], []], ['a', 'b', 'c']],
  ['swaps lists', [[c], [a, b]], ['c']],
])('the selection %s', (_, change, names) => {
  const before = topUpsReducer(undefined, addTopUpToSelection([a, b]));
  const { selected } = topUpsReducer(before, addTopUpToSelection(...change));
  expect(Object.values(selected).map(({ name }) => name)).toEqual(names);
});
