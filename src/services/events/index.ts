export {
  appsFlyerActivatedSelector,
  type CelebrationEvent,
  eventsReducer,
  eventsSelector,
  fetchEventsConfigRequest,
} from './slice';
