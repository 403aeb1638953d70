import type { UnknownAction } from '@reduxjs/toolkit';

import { applyLanguage } from '@/i18n';
import { setError, setLoading } from '@/services/loadingStatus';
import { storeWithLines } from '@test/lines';

import { setGodfatherExternalId, setGodfatherValidity } from '../../state';
import { landingStateSelector, type LandingState } from './landingState';
import { offerText, shareMessage, welcomeText } from './texts';

const verdict = (code: string, isValid: boolean) => [setGodfatherExternalId(code), setGodfatherValidity(isValid)];
const checkFailed = setError('verifyGodfather', { type: 'FAILED' });

it.each<[string, UnknownAction[], LandingState]>([
  ['nothing has been asked', [], 'unasked'],
  ['its code is stored but was never checked', [setGodfatherExternalId('LINK')], 'unasked'],
  ['another code was valid', verdict('OTHER', true), 'unasked'],
  ['another code was invalid', verdict('OTHER', false), 'unasked'],
  ['it is checked again', [...verdict('LINK', false), setLoading('verifyGodfather', true)], 'checking'],
  ['its bonus is being read', [...verdict('LINK', true), setLoading('fetchReferralBonuses', true)], 'checking'],
  ['its check failed after a valid other code', [...verdict('OTHER', true), checkFailed], 'unchecked'],
  ['its second check failed', [...verdict('LINK', true), checkFailed], 'unchecked'],
  ['it is valid', verdict('LINK', true), 'valid'],
  [
    'it is valid, but its bonus is unreadable',
    [...verdict('LINK', true), setError('fetchReferralBonuses', {})],
    'valid',
  ],
  ['it was refused', verdict('LINK', false), 'invalid'],
])("the state of an invitation's page when %s", (_, actions, state) => {
  const store = storeWithLines();
  actions.forEach(action => store.dispatch(action));
  expect(landingStateSelector(store.getState(), 'LINK')).toBe(state);
});

it.each(['ms', 'en'])('without a data bonus no text in "%s" promises one, or has a gap', async language => {
  await applyLanguage(language);
  const message = shareMessage({ root: 'https://app.example', code: 'AB12', amount: null });
  expect(message).toMatch(/ AB12 .* https:\/\/app\.example\/assets\/index\.html#friendInvitation\?code=AB12$/);
  for (const text of [offerText(null), welcomeText(null), message]) {
    expect(text).not.toMatch(/data|missing|null|TRANSLATION|\{\{| {2}/);
  }
});
