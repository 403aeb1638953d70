export { eventsSaga } from './saga';
export {
  appsFlyerActivatedSelector,
  type CelebrationEvent,
  eventsReducer,
  eventsSelector,
  fetchEventsConfigRequest,
} from './slice';
