/*
 * Fills the lists of news and deals from the document store, each until one read has succeeded,
 * and then releases the held push message. A failed read leaves its list undefined in the store,
 * so the next load tries it again.
 */
import { all, call, put, select } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { ignoringFailure } from '@/device/outcomes';
import { cloudContent } from '@/device/vendors/cloudContent';
import { push } from '@/device/vendors/push';
import { translator } from '@/i18n';
import { whileLoading } from '@/services/store';

import { getDeals, getWhatsNew } from './actions';
import { contentItemOf, type ContentItem } from './content';
import { dealsSelector, whatsNewSelector } from './selectors';

/** Reads a collection in the app's language. Returns undefined if that fails, as an empty list would count as read. */
async function fetchFirestore(name: 'whatsnew' | 'deals'): Promise<ContentItem[] | undefined> {
  try {
    const documents = await cloudContent.collection(`${name}_${translator.locale}`);
    // An entry that is no record gives undefined, and the empty array makes flatMap drop it.
    return documents.flatMap(document => contentItemOf(document) ?? []);
  } catch (error) {
    console.info(`The collection "${name}" could not be read`, error);
    return undefined;
  }
}

function* readMissingLists() {
  // This is the list itself, not a boolean. An empty array is truthy, so a list that was read as
  // empty isn't read again.
  const hasNews = yield* select(whatsNewSelector);
  const hasDeals = yield* select(dealsSelector);
  const { news, deals } = yield* all({
    news: call(async () => (hasNews ? undefined : fetchFirestore('whatsnew'))),
    deals: call(async () => (hasDeals ? undefined : fetchFirestore('deals'))),
  });
  if (news) yield* put(getWhatsNew(news));
  if (deals) yield* put(getDeals(deals));
}

export function* fetchDashboardContentDataSaga() {
  yield* whileLoading('dashboardContent', function* () {
    if (platform.isPhone) yield* call(readMissingLists);
    // Comes after the reads, whose failures end in fetchFirestore, so a failed list doesn't hold
    // the message back. It also runs where the platform isn't a phone.
    ignoringFailure(() => push.showHeldMessage());
  });
}
