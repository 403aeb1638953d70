import { applyLanguage } from '@/i18n';

import { termsOf } from './terms';

afterEach(() => applyLanguage('en'));

function terms(externalId: string, characteristics?: Record<string, string>) {
  const sections = termsOf({ externalId, amount: 250, endDateTime: +new Date(2031, 2, 9, 12), characteristics });
  const [validity, reward, eligibility, applicable] = sections.map(({ text }) => text);
  return { validity, reward, eligibility, applicable, more: sections.at(-1)?.bullets ?? [] };
}

test.each([
  [undefined, 'for every billing cycle', 'the'],
  ['0', 'for every billing cycle', 'the'],
  ['2', 'for two (2) billing cycle(s)', 'one (1)'],
  ['3', 'for three (3) billing cycle(s)', 'two (2)'],
])('the terms for %s cycles', (cycles, duration, renewals) => {
  const { validity, reward, more } = terms(
    'PLAIN',
    cycles === undefined ? undefined : { MAX_OCCURRENCE_NUMBER: cycles },
  );
  expect(validity).toBe('This voucher is valid until 9 March 2031.');
  expect(reward).toBe(`You get RM2.5 off your plan ${duration}.`);
  expect(more[0]).toBe(`The discount applies to this purchase, then to ${renewals} following renewal(s).`);
  expect(more).toHaveLength(6);
});

test('the terms for one cycle name no renewal', () => {
  const { reward, more } = terms('PLAIN', { MAX_OCCURRENCE_NUMBER: '1' });
  expect(reward).toContain('for one (1) billing cycle(s)');
  expect(more).toHaveLength(5);
  expect(more.join()).not.toContain('following renewal');
});

test("a voucher's own texts stand, its reward text only with the cycles that it names", () => {
  expect(terms('HORSE2026')).toMatchObject({
    reward: 'You get RM2.5 off your plan for every billing cycle.',
    applicable: expect.stringContaining('Chinese New Year 2026'),
  });
  expect(terms('HORSE2026', { MAX_OCCURRENCE_NUMBER: '3' }).reward).toBe(
    'Celebrate the Year of the Horse with RM2.5 off your plan for three (3) billing cycle(s).',
  );
});

test('in Malay the numbers are Malay words', () => {
  applyLanguage('ms');
  const { reward, more } = terms('HORSE2026', { MAX_OCCURRENCE_NUMBER: '3' });
  expect(reward).toContain('selama tiga (3) kitaran');
  expect(more[0]).toContain('untuk dua (2) pembaharuan');
});

test.each([
  [{ IS_CUSTOMER_LIMITED: 'true', IS_SUBSCRIPTION_LIMITED: 'true' }, /^You can redeem .* per account\. This voucher/],
  [{ IS_CUSTOMER_LIMITED: 'false', IS_SUBSCRIPTION_LIMITED: 'true' }, /^You can redeem .* per line\. This voucher/],
  [{ IS_CUSTOMER_LIMITED: '0', IS_SUBSCRIPTION_LIMITED: '' }, /^This voucher is for/],
])('the limit of %j', (characteristics, text) => {
  expect(terms('PLAIN', characteristics).eligibility).toMatch(text);
});
