import { useEffect, useState } from 'react';
import type { Effect } from 'redux-saga/effects';
import { call } from 'typed-redux-saga';

import { appState } from '@/device/phone/appState';
import { openDialogs } from '@/device/phone/openDialogs';
import { isPageCovered, openModals } from '@/device/phone/openModals';

import { arePagesFree, isSplashInFront, onceFree, useIsPageInFront } from '../navigation';
import { getStore, type RootState } from '../store';
import { toastOutlet } from '../toast';

// Whatever speaks up by itself takes a turn here: one at a time, and never over what the customer is busy with.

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

/** For what would get in the customer's way before it speaks. */
export const whenFree = () => new Promise<unknown>(resolve => onceFree(isFree, resolve, changes));

/** For a page that makes way by itself: whatever the customer has opened over it would go, too. */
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
 * For a worker: waits for its turn, and holds it until `work` has ended, which is when what it says has been read or has
 * gone. A cancelled worker gives its turn back. What is said only after a while begins with `getReady`: later topics
 * already wait for it.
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
