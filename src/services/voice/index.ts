import { useEffect, useState } from 'react';
import type { Effect } from 'redux-saga/effects';
import { call } from 'typed-redux-saga';

import { appState } from '@/device/phone/appState';
import { openDialogs } from '@/device/phone/openDialogs';
import { isPageCovered, openModals } from '@/device/phone/openModals';

import { arePagesFree, isSplashInFront, onceFree, useIsPageInFront } from '../navigation';
import { getStore, type RootState } from '../store';
import { toastOutlet } from '../toast';

// What the app says or asks by itself takes turns here: one at a time, and never over a dialog or a payment.

/** The first speaks first. */
const TOPICS = ['orderEnd', 'bankPayment', 'rating', 'promotion'] as const;

export type Topic = (typeof TOPICS)[number];

interface Speaker {
  readonly topic: Topic;
  /** Missing while it isn't ready. Those of later topics wait for it all the same. */
  begin?: () => void;
}

let line: readonly Speaker[] = [];
let speaking: Speaker | undefined;
let stopWaiting = () => {};

const next = () => line.find(({ topic, begin }) => begin && topic === line[0]?.topic);

/** What is only asked of the customer waits for a toast, too. */
const isToastInTheWay = () => toastOutlet.current() !== null && ['rating', 'promotion'].includes(line[0]?.topic ?? '');

let isNoticeShown: (state: RootState) => boolean = () => false;

/** The app hands in whether its one snackbar shows, which the next notice would replace. */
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

/** For work that would disturb the customer even before it says anything. */
export const whenFree = () => new Promise<unknown>(resolve => onceFree(isFree, resolve, changes));

/** For a page that closes by itself: a dialog that the customer has opened over it would go, too. */
export const whenNothingLiesOver = () =>
  new Promise<unknown>(resolve => onceFree(() => !isPageCovered(), resolve, changes));

function giveTurn() {
  stopWaiting();
  if (speaking || !next()) return;
  stopWaiting = onceFree(
    isFree,
    () => {
      speaking = next();
      speaking?.begin?.();
    },
    changes,
  );
}

function standInLine(topic: Topic) {
  const speaker: Speaker = { topic };
  line = TOPICS.flatMap(each => [...line, speaker].filter(other => other.topic === each));
  return {
    /** Calls `begin` when the turn has come. */
    isReady(begin: () => void) {
      speaker.begin = begin;
      giveTurn();
    },
    leave() {
      line = line.filter(other => other !== speaker);
      if (speaking === speaker) speaking = undefined;
      giveTurn();
    },
  };
}

/**
 * For a worker: runs `work` when its turn has come, and gives the turn on when that has ended or is cancelled. So `work`
 * lasts until its notice has gone. What has to be read or waited for before goes into `getReady`: meanwhile notices of
 * the same topic may come first, but none of a later one.
 */
export function* inTurn<Result>(
  topic: Topic,
  work: () => Generator<Effect, Result>,
  getReady?: () => Generator<Effect, unknown>,
) {
  const turn = standInLine(topic);
  try {
    if (getReady) yield* getReady();
    yield* call(() => new Promise<void>(turn.isReady));
    return yield* work();
  } finally {
    turn.leave();
  }
}

/** The same for what no worker does. */
export async function takeTurn(topic: Topic, work: () => Promise<unknown>) {
  const turn = standInLine(topic);
  try {
    await new Promise<void>(turn.isReady);
    await work();
  } finally {
    turn.leave();
  }
}

/** For a page: whether it is its turn now. It has none while another page is in front. */
export function useTurn(topic: Topic, isWanted: boolean) {
  const isPageInFront = useIsPageInFront();
  const isAsking = isWanted && isPageInFront;
  const [hasTurn, setHasTurn] = useState(false);

  useEffect(() => {
    if (!isAsking) return;
    const turn = standInLine(topic);
    turn.isReady(() => setHasTurn(true));
    return () => {
      turn.leave();
      setHasTurn(false);
    };
  }, [topic, isAsking]);

  return isAsking && hasTurn;
}
