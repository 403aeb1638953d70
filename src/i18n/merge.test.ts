import { mergeLabels, mergeOverrides } from './merge';

beforeEach(() => jest.spyOn(console, 'info').mockImplementation());
afterEach(() => jest.restoreAllMocks());

describe('a label file', () => {
  it.each([
    [
      'replaces a text and adds a key',
      { a: { b: 'old', c: 'kept' } },
      { a: { b: 'new', d: 'added' } },
      { a: { b: 'new', c: 'kept', d: 'added' } },
    ],
    [
      "can't put a text in place of a section",
      { a: { b: 'x' }, c: 'old' },
      { a: 'text', c: 'new' },
      { a: { b: 'x' }, c: 'new' },
    ],
    ["can't put a section in place of a text", { a: 'text' }, { a: { b: 'x' } }, { a: 'text' }],
    ["can't change a number's or a flag's kind", { a: 7, b: true }, { a: '7', b: 'no' }, { a: 7, b: true }],
    [
      'fills an empty entry with any kind',
      { a: '', b: 0, c: false },
      { a: { x: 'y' }, b: 'b', c: 1 },
      { a: { x: 'y' }, b: 'b', c: 1 },
    ],
    ['may empty a text and clear a flag', { a: 'text', b: true }, { a: '', b: false }, { a: '', b: false }],
    [
      'merges lists by position',
      { a: [{ x: '1', y: '2' }, 'kept'] },
      { a: [{ x: '3' }] },
      { a: [{ x: '3', y: '2' }, 'kept'] },
    ],
    ['lengthens a list, without gaps', { a: ['1'] }, { a: [null, null, '3'] }, { a: ['1', '3'] }],
    ['may put a list in place of a section', { a: { x: '1' } }, { a: ['2'] }, { a: ['2'] }],
    [
      'wipes nothing with null',
      { error: { x: '1' } },
      { error: null, fresh: { y: null } },
      { error: { x: '1' }, fresh: {} },
    ],
    ['meets no inherited entry', {}, { constructor: 'text' }, { constructor: 'text' }],
  ])('%s', (_, local, remote, merged) => {
    const before = JSON.stringify(local);
    expect(mergeLabels(local, remote)).toEqual(merged);
    expect(JSON.stringify(local)).toBe(before);
  });

  it('names a conflict in the log', () => {
    mergeLabels({ a: { ok: 'OK' } }, { a: { ok: 1 } });
    expect(console.info).toHaveBeenCalledWith(expect.stringMatching(/^Traduction conflict for key\[ok\].*1.*"OK"/));
  });
});

it("lets a theme's texts replace entries of any type, and whole lists", () => {
  const table = { a: { b: 'old', c: 'kept' }, list: ['1', '2'], section: { x: 'y' } };
  expect(mergeOverrides(table, { a: { b: 'new' }, list: ['3'], section: 'text' })).toEqual({
    a: { b: 'new', c: 'kept' },
    list: ['3'],
    section: 'text',
  });
});

it.each([
  ['a label file', mergeLabels],
  ['a theme', mergeOverrides],
])('skips "__proto__" in %s', (_, merge) => {
  const merged = merge({ a: {} }, JSON.parse('{"__proto__":{"evil":"1"},"a":{"__proto__":{"evil":"1"}}}'));
  expect(JSON.stringify(merged)).toBe('{"a":{}}');
  for (const record of [merged, merged.a, {}]) expect(record).not.toHaveProperty('evil');
});
