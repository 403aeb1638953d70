import { Dictionary } from './Dictionary';

const tables = {
  en: {
    onlyEnglish: 'Hello',
    blank: 'Not empty',
    sent: 'Sent {{value}} to {{name}}',
    welcome: 'Welcome to {{brand}}',
    inherited: '[{{constructor}}]',
    days: { one: '/day', other: '/{{count}} days' },
    makers: { 'Other Brand': 'Any', first: 'English only' },
    list: [{ title: 'One' }],
    zero: 0,
  },
  ms: { blank: '', days: { one: '/hari', other: '/{{count}} hari' }, makers: { 'Other Brand': 'Lain' } },
};

const malay = new Dictionary(tables, 'ms');
const defaults = new Map([['brand', () => 'Ombrel']]);

it.each([
  ['onlyEnglish', undefined, 'Hello'],
  ['blank', undefined, ''],
  ['makers.Other Brand', undefined, 'Lain'],
  ['makers.first', undefined, 'English only'],
  ['makers', undefined, { 'Other Brand': 'Lain' }],
  ['list', undefined, [{ title: 'One' }]],
  ['zero', undefined, 0],
  ['days', { count: 1 }, '/hari'],
  ['days', { count: 0 }, '/0 hari'],
  ['days', { count: 30 }, '/30 hari'],
  ['days.one', undefined, '/hari'],
  ['sent', { value: '$& $1', name: '{{value}}' }, 'Sent $& $1 to {{value}}'],
  ['sent', { value: 0, name: null }, 'Sent 0 to '],
  ['welcome', undefined, 'Welcome to Ombrel'],
  ['welcome', { brand: 'X' }, 'Welcome to X'],
  ['inherited', {}, '[]'],
  ['makers.none', undefined, 'NO TRANSLATION: makers.none'],
  ['makers.constructor', undefined, 'NO TRANSLATION: makers.constructor'],
  ['list.length', undefined, 'NO TRANSLATION: list.length'],
  ['onlyEnglish.0', undefined, 'NO TRANSLATION: onlyEnglish.0'],
])('reads %s with %j', (key, values, expected) => {
  expect(malay.translate(key, values, defaults)).toEqual(expected);
});
