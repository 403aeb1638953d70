import { AppConfig } from '@/config';
import { helpDeskUrls } from '@/config/endpoints';
import { withLocalPlatform } from '@test/localPlatform';

import { helpDeskFor } from './client';

const local = withLocalPlatform();

function helpDesk() {
  AppConfig.FAQ_URLS = helpDeskUrls(`${local.url}/helpdesk`);
  const desk = helpDeskFor('aina@example.com');
  if (!desk) throw new Error('The tests need the help desk');
  return desk;
}

/** As many as the help desk lists at most. */
const FULL_LIST = Array.from({ length: 100 }, () => ({ body: 'No signal' }));

test.each(['reply', 'ticket'])(
  'behind a full list of equal ones, a %s counts as sent although its answer is lost, and is shown',
  async kind => {
    const desk = helpDesk();
    const send = (comment: { body: string }) =>
      kind === 'reply' ? desk.reply(1006, comment) : desk.raiseTicket('Network', comment);
    for (const comment of FULL_LIST) await send(comment);

    await local.control.answer({
      path: 'requests',
      delivered: true,
      drop: true,
      method: kind === 'reply' ? 'PUT' : 'POST',
    });
    await send({ body: 'No signal' });

    const newest = kind === 'reply' ? (await desk.comments(1006)).at(-1) : (await desk.tickets()).at(-1);
    expect(newest?.id).toBe(kind === 'reply' ? 10_060_101 : 1107);
  },
);
