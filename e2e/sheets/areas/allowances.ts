import { lineShown, rankFirst } from '../../support/dashboard';
import { signIn } from '../../support/session';
import type { SheetScreen, SheetScreens, Stage } from '../types';

const NEVER = 60_000;
const GB = 1024 * 1024;

const cardsOf = (customer: string, prepare?: (stage: Stage) => Promise<unknown>): SheetScreen => ({
  whole: true,
  async reach(stage) {
    await prepare?.(stage);
    await signIn(stage.page, customer);
    await lineShown(stage.page);
    await stage.page.waitForTimeout(1000);
  },
});

/** Uses up most allowances of Aina's first line, and some of them completely. */
async function useUp({ control }: Stage) {
  const left: Record<string, number> = {
    DATA_CREDIT: GB / 2,
    VOICE_CREDIT: 615,
    SMS_CREDIT: 0,
    OT_YOUTUBE_DATA_CREDIT: 0,
    SACHET_DATA_CREDIT: 123.4 * GB,
  };
  const { networkBucket } = await control.customer('aina@example.com');
  const buckets = networkBucket['0123456701']?.map(bucket => ({ ...bucket, value: left[bucket.name] ?? bucket.value }));
  await control.changeCustomer('aina@example.com', { networkBucket: { '0123456701': buckets ?? [] } });
}

export const screens: SheetScreens = {
  everything: cardsOf('aina'),
  low: cardsOf('aina', useUp),
  unlimited: cardsOf('aina', ({ control }) => rankFirst(control, 'aina', '01123456702')),
  validity: cardsOf('chen'),
  suspended: cardsOf('jia'),
  loading: cardsOf('chen', async ({ control }) => {
    await control.answer({ path: 'networkBucket', delay: NEVER });
    await control.answer({ path: 'whatsnew', delay: NEVER });
  }),
  failed: cardsOf('aina', ({ control }) => control.answer({ path: 'networkBucket', status: 500 })),
};
