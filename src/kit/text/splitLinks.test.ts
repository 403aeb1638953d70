/*
 * Checks which parts of a text become links and which address each one gets.
 */
import { splitLinks } from './splitLinks';

const form = 'http://localhost:3000/pages/port-out';

test.each<[string, string[][]]>([
  ['Your line stays with us.', []],
  ['Pay RM8.50 by 1.2.2027.Thanks', []],
  ['See https://example.com/a?b=1.', [['https://example.com/a?b=1', 'https://example.com/a?b=1']]],
  [`Ask (${form}) now`, [[form, form]]],
  [
    'example.com/help or help@example.com',
    [
      ['example.com/help', 'https://example.com/help'],
      ['help@example.com', 'mailto:help@example.com'],
    ],
  ],
  ['Open zorbik://connected/topUp!', [['zorbik://connected/topUp', 'zorbik://connected/topUp']]],
  ['javascript:alert(1)', []],
])('the links of "%s"', (text, links) => {
  const runs = splitLinks(text);
  expect(runs.filter(run => run.address).map(run => [run.text, run.address])).toEqual(links);
  // No character may be lost or doubled, whether or not there are links.
  expect(runs.map(run => run.text).join('')).toBe(text);
});
