export { eventsSaga } from './saga';
export { eventsReducer, eventsSelector, fetchEventsConfigRequest } from './slice';
