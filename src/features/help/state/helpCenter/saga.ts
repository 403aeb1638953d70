import type { Action } from '@reduxjs/toolkit';
import type { Effect } from 'redux-saga/effects';
import { call, delay, put, race, select, take } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { orElse } from '@/device/outcomes';
import { links } from '@/device/phone/links';
import type { PhotoFile } from '@/device/phone/photo';
import { pictureFiles } from '@/device/phone/pictureFiles';
import { customerEmailSelector, customerExternalIdSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { fetchHelpCentreAddress } from '@/services/chat';
import { resetForm } from '@/services/forms';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import { navigate, pageInFront, pageOfWork } from '@/services/navigation';
import { openAddress } from '@/services/openWebPage';
import { showEnd } from '@/services/showEnd';
import { onEvery, onLatest, whileLoading, whileReading } from '@/services/store';
import { Toast } from '@/services/toast';

import {
  closeHelpDesk,
  deleteAccount,
  fetchArticles,
  fetchDetail,
  fetchIssues,
  openHelpCentre,
  openHelpTopic,
  reopenHelpDesk,
  searchArticles,
  setArticles,
  setDetail,
  setIssues,
  submitIssue,
  updateIssue,
} from './actions';
import { HelpDeskClosed, helpDeskFor, LISTING_DELAY, type HelpDesk } from './client';
import { deletionSubjectOf, replyFormOf, ticketForms } from './forms';
import type { HelpArticle } from './records';
import { helpDeskEmailSelector, isHelpDeskClosedSelector } from './selectors';

/**
 * Runs the work with the customer's help desk. If that refuses the app, the pages link to its own pages instead.
 *
 * Topics are always read with the customer's own e-mail address, not with that of the test account. The help desk may
 * forbid only this topic, or only this address, so the other pages then go on using it.
 */
function* atHelpDesk<Result>(work: (desk: HelpDesk) => Generator<Effect, Result>, readsTopic = false) {
  const desk = helpDeskFor(yield* select(readsTopic ? customerEmailSelector : helpDeskEmailSelector));
  if (!desk || (yield* select(isHelpDeskClosedSelector))) throw new HelpDeskClosed();
  try {
    return yield* work(desk);
  } catch (error) {
    const isClosed = error instanceof HelpDeskClosed && !(readsTopic && error.status === 403);
    if (isClosed) yield* put(closeHelpDesk(error.seconds));
    throw error;
  }
}

function* closeHelpDeskSaga({ payload: { seconds } }: ReturnType<typeof closeHelpDesk>) {
  if (seconds === null) return;
  yield* delay(seconds * 1000);
  yield* put(reopenHelpDesk());
}

/**
 * Reads from the help desk into the store. After a failure the stored data stays, and pages without data can show the
 * failure, as `whileReading` marks it.
 */
function* load(key: OperationKey, read: (desk: HelpDesk) => Promise<Action>) {
  try {
    yield* whileReading(key, function* () {
      yield* put(yield* atHelpDesk(desk => call(read, desk)));
    });
  } catch {
    // `whileReading` has marked the failure for the pages, so there is no toast.
  }
}

const fetchIssuesSaga = () => load('fetchIssue', async desk => setIssues({ requests: await desk.tickets() }));

const fetchArticlesSaga = () =>
  load('fetchArticles', async desk => setArticles({ articles: await desk.latestArticles() }));

const fetchDetailSaga = ({ payload: { id } }: ReturnType<typeof fetchDetail>) =>
  load('fetchDetail', async desk => setDetail({ id, comments: await desk.comments(id) }));

/**
 * Deletes the photo's file. Call it only after the help desk has accepted the text, as another try would need the photo
 * again.
 */
const forgetPhoto = (photo?: PhotoFile) => photo && pictureFiles.delete(photo.path);

function* raiseTicket(key: keyof typeof ticketForms, ticket: ReturnType<typeof submitIssue>['payload']) {
  if (yield* select(isLoadingSelector, key)) return;
  const page = pageOfWork();
  yield* whileLoading(key, function* () {
    const { uploads } = yield* atHelpDesk(desk =>
      call(desk.raiseTicket, ticket.title, { body: ticket.issue, photo: ticket.photo }),
    );
    forgetPhoto(ticket.photo);
    yield* put(resetForm(ticketForms[key]));
    showEnd({ page, open: () => navigate(ticket.nextPage ?? 'myIssue'), done: t('HelpCenter.ticketSent') });
    if (ticket.photo && !uploads) Toast.showMessage(t('HelpCenter.photo.leftOut'));
  });
}

const submitIssueSaga = ({ payload }: ReturnType<typeof submitIssue>) => raiseTicket('submitIssue', payload);

function* deleteAccountSaga({ payload }: ReturnType<typeof deleteAccount>) {
  const externalId = yield* select(customerExternalIdSelector);
  if (!externalId) throw new Error('A deletion request must say whose account is meant');
  yield* raiseTicket('deleteAccount', {
    ...payload,
    title: deletionSubjectOf(externalId),
    // Like the subject, this text has the form that the help desk's staff know.
    issue: `Account Deletion Reason: ${payload.title}\n\nDescription:${payload.issue}`,
  });
}

function* updateIssueSaga({ payload: { issueId, comment, photo } }: ReturnType<typeof updateIssue>) {
  if (yield* select(isLoadingSelector, 'updateIssue')) return;
  yield* whileLoading('updateIssue', () =>
    atHelpDesk(function* (desk) {
      const { uploads } = yield* call(desk.reply, issueId, { body: comment, photo });
      forgetPhoto(photo);
      yield* put(resetForm(replyFormOf(issueId)));
      yield* delay(LISTING_DELAY);
      const comments = yield* call(() => orElse(undefined, () => desk.comments(issueId)));
      if (comments) yield* put(setDetail({ id: issueId, comments }));
      if (photo && !uploads) Toast.showMessage(t('HelpCenter.photo.leftOut'));
      else if (!comments) Toast.showMessage(t('HelpCenter.replySent'));
    }),
  );
}

/**
 * Reads a list of articles and opens it, unless the customer has left the page meanwhile or has asked for the `rival`
 * list.
 */
function* openList(key: OperationKey, read: () => Promise<HelpArticle[]>, rival: Action) {
  const page = pageInFront();
  const { articles } = yield* whileLoading(key, () => race({ articles: call(read), overtaken: take(rival.type) }));
  if (articles && !page.isLeft()) navigate('articlesList', { articles });
}

function* searchArticlesSaga({ payload: { search } }: ReturnType<typeof searchArticles>) {
  yield* atHelpDesk(desk => openList('searchArticles', () => desk.search(search), openHelpTopic));
}

function* openHelpTopicSaga({ payload: { topic } }: ReturnType<typeof openHelpTopic>) {
  const page = pageInFront();
  try {
    yield* atHelpDesk(desk => openList('openHelpTopic', () => desk.articlesOn(topic), searchArticles), true);
  } catch (error) {
    if (!(error instanceof HelpDeskClosed)) throw error;
    if (!page.isLeft()) yield* put(openHelpCentre());
  }
}

function* openHelpCentreSaga() {
  // The phone's browser would keep her signed in to the help centre after she has signed out of the app.
  if (platform.isPhone) return navigate('communityCenter', { page: 'home' });
  const tab = links.reserveTab();
  yield* whileLoading('openHelpCentre', function* () {
    let isOpen = false;
    try {
      const address = yield* call(fetchHelpCentreAddress);
      // The address signs in anyone who has it. An error may contain it, so the error is neither shown nor reported.
      isOpen = yield* call(() =>
        orElse(false, async () => {
          if (!address) return false;
          await openAddress(address, { isSecret: true, tab });
          return true;
        }),
      );
      if (!isOpen) Toast.showError(t('error.webError'));
    } finally {
      if (!isOpen) tab?.close();
    }
  });
}

export function* helpCenterSaga() {
  yield* onLatest(closeHelpDesk, closeHelpDeskSaga);
  yield* onEvery(submitIssue, submitIssueSaga);
  yield* onEvery(deleteAccount, deleteAccountSaga);
  yield* onEvery(updateIssue, updateIssueSaga);
  yield* onLatest(fetchIssues, fetchIssuesSaga);
  yield* onLatest(fetchDetail, fetchDetailSaga);
  yield* onLatest(fetchArticles, fetchArticlesSaga);
  yield* onLatest(searchArticles, searchArticlesSaga);
  yield* onLatest(openHelpTopic, openHelpTopicSaga);
  yield* onLatest(openHelpCentre, openHelpCentreSaga);
}
