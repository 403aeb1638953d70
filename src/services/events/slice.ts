import { createAction, createReducer } from '@reduxjs/toolkit';

/** A festive period. Its `name` is the key of its pictures and texts. */
export interface CelebrationEvent {
  readonly name: string;
  readonly title?: string;
  readonly startDateTime?: number;
  readonly endDateTime?: number;
}

interface EventsState {
  readonly events: readonly CelebrationEvent[];
  readonly appsFlyerActivated: boolean;
}

export const fetchEventsConfigRequest = createAction('FETCH_EVENTS_CONFIG_REQUEST');
export const fetchEventsConfigFailure = createAction('FETCH_EVENTS_CONFIG_FAILURE');
export const fetchEventsConfigSuccess = createAction(
  'FETCH_EVENTS_CONFIG_SUCCESS',
  (events: readonly CelebrationEvent[] = [], appsFlyerActivated: boolean = false) => ({
    payload: { events, appsFlyerActivated },
  }),
);

const initialState: EventsState = { events: [], appsFlyerActivated: false };

export const eventsReducer = createReducer(initialState, builder =>
  builder.addCase(fetchEventsConfigSuccess, (state, { payload }) => {
    state.events = [...payload.events];
    state.appsFlyerActivated = payload.appsFlyerActivated;
  }),
);

/** Some services read this state before there is a store, and a state from the device's storage may lack a field. */
type StateWithEvents = { readonly events?: Partial<EventsState> } | undefined;

export const eventsSelector = (state: StateWithEvents) => state?.events?.events ?? initialState.events;

export const appsFlyerActivatedSelector = (state: StateWithEvents) => state?.events?.appsFlyerActivated ?? false;
