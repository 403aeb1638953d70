import { useEffect, useState } from 'react';
import type { Effect } from 'redux-saga/effects';
import { call } from 'typed-redux-saga';

import { appState } from '@/device/phone/appState';
import { openDialogs } from '@/device/phone/openDialogs';
import { isPageCovered, openModals } from '@/device/phone/openModals';

import { arePagesFree, isSplashInFront, onceFree, useIsPageInFront } from '../navigation';
import { getStore, type RootState } from '../store';
import { toastOutlet } from '../toast';

// Notices and questions that the app opens by itself take turns here: one at a time, never over a dialog or a payment.

/** What the notices are about. Notices of an earlier topic in this list come first. */
const TOPICS = ['orderEnd', 'bankPayment', 'rating', 'promotion'] as const;

export type Topic = (typeof TOPICS)[number];

interface Turn {
  readonly topic: Topic;
  /** Undefined while the notice isn't ready. Notices of later topics wait for it even then. */
  begin?: () => void;
}

let queue: readonly Turn[] = [];
let current: Turn | undefined;
let stopWaiting = () => {};

const nextTurn = () => queue.find(({ topic, begin }) => begin && topic === queue[0]?.topic);

/** A question that can wait doesn't open while a toast shows. */
const isToastInTheWay = () => toastOutlet.current() !== null && ['rating', 'promotion'].includes(queue[0]?.topic ?? '');

let isNoticeShown: (state: RootState) => boolean = () => false;

/** Sets the function that says whether the app's snackbar is on screen. The next notice would replace it. */
export function waitForNotice(isShown: typeof isNoticeShown) {
  isNoticeShown = isShown;
}

function isNoticeInTheWay() {
  const store = getStore();
  return store !== undefined && isNoticeShown(store.getState());
}

const isFree = () =>
  appState.current() === 'active' &&
  !isSplashInFront() &&
  arePagesFree() &&
  !isPageCovered() &&
  !isNoticeInTheWay() &&
  !isToastInTheWay();

const changes = [appState.subscribe, openDialogs.subscribe, openModals.subscribe, toastOutlet.subscribe];

/** Resolves when a notice may show. For work that would disturb the customer even before its notice shows. */
export const whenFree = () => new Promise<unknown>(resolve => onceFree(isFree, resolve, changes));

/** Resolves when no dialog is open. For a page that closes by itself: a dialog over it would close too. */
export const whenNoDialogIsOpen = () =>
  new Promise<unknown>(resolve => onceFree(() => !isPageCovered(), resolve, changes));

/** Returns how many notices about this topic are on screen or wait for their turn. */
export const noticesAbout = (topic: Topic) => queue.filter(turn => turn.topic === topic).length;

function giveTurn() {
  stopWaiting();
  if (current || !nextTurn()) return;
  stopWaiting = onceFree(
    isFree,
    () => {
      current = nextTurn();
      current?.begin?.();
    },
    changes,
  );
}

function joinQueue(topic: Topic) {
  const turn: Turn = { topic };
  queue = TOPICS.flatMap(each => [...queue, turn].filter(other => other.topic === each));
  return {
    /** Calls `begin` when the turn has come. */
    isReady(begin: () => void) {
      turn.begin = begin;
      giveTurn();
    },
    leave() {
      queue = queue.filter(other => other !== turn);
      if (current === turn) current = undefined;
      giveTurn();
    },
  };
}

/**
 * For a worker. Runs `work` when its turn has come, and ends the turn when `work` ends or is cancelled. So `work` must
 * last until its notice has gone. Put what must be read or waited for first into `getReady`. Meanwhile other notices of
 * the same topic may show, but none of a later topic.
 */
export function* inTurn<Result>(
  topic: Topic,
  work: () => Generator<Effect, Result>,
  getReady?: () => Generator<Effect, unknown>,
) {
  const turn = joinQueue(topic);
  try {
    if (getReady) yield* getReady();
    yield* call(() => new Promise<void>(turn.isReady));
    return yield* work();
  } finally {
    turn.leave();
  }
}

/** Does the same for an asynchronous function. */
export async function takeTurn(topic: Topic, work: () => Promise<unknown>) {
  const turn = joinQueue(topic);
  try {
    await new Promise<void>(turn.isReady);
    await work();
  } finally {
    turn.leave();
  }
}

/** For a page. Returns whether its notice may show now. It may not while another page is in front. */
export function useTurn(topic: Topic, isWanted: boolean) {
  const isPageInFront = useIsPageInFront();
  const isAsking = isWanted && isPageInFront;
  const [hasTurn, setHasTurn] = useState(false);

  useEffect(() => {
    if (!isAsking) return;
    const turn = joinQueue(topic);
    turn.isReady(() => setHasTurn(true));
    return () => {
      turn.leave();
      setHasTurn(false);
    };
  }, [topic, isAsking]);

  return isAsking && hasTurn;
}
