import { applyLanguage, dayjs } from '@/i18n';

import { inboxNotificationOf } from '../state';
import { previewOf, rowTitleOf } from './inbox/rowTexts';
import { sentAtOf } from './tickets/ticketTexts';

afterEach(() => applyLanguage('en'));

test.each([
  [{ title: 'ODD', payload: { eventName: 'ODD' } }, 'ODD'],
  [{ payload: { eventName: 'BONUS_WALLET_PORTA_IN_2_OK' } }, 'Bonus for bringing your number'],
  [{ payload: { eventName: 'USAGE_SMS_LOW' } }, 'Your SMS are running low'],
  [{ body: 'Its words', payload: { eventName: 'UNHEARD_OF' } }, 'Its words'],
  [{ body: 'Its words', payload: { eventName: '' } }, 'Its words'],
])('the row of %j is titled %j', (message, title) => {
  expect(rowTitleOf(inboxNotificationOf(message))).toEqual(title);
});

test.each([
  ['<p>Buy a <b>booster</b>.</p><p>Now&nbsp;&amp; &#x41;&#66;</p>', 'Buy a booster. Now & AB'],
  ['<style>p{}</style>Hi<script>\nrun()</script><!-- a > b -->', 'Hi'],
  ['1 < 2 and 3 > 2', '1 < 2 and 3 > 2'],
  ['Plain &amp;\ntext', 'Plain &amp; text'],
])('the preview of %j is %j', (body, preview) => {
  expect(previewOf(body)).toBe(preview);
});

test.each([
  ['en', '2026-03-12T00:05', 'Today, 12:05 AM'],
  ['ms', '2026-03-11T23:50', 'Semalam, 23.50'],
  ['ms', '2026-03-06T08:00', 'Jumaat, 08.00'],
  ['en', '2026-03-05T23:00', 'Mar 5, 2026'],
  ['en', undefined, ''],
])('in "%s" a comment of %s was sent "%s"', (language, createdAt, words) => {
  applyLanguage(language);
  expect(sentAtOf(createdAt, dayjs('2026-03-12T00:10'))).toBe(words);
});
