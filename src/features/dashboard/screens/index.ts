export { Dashboard } from './Dashboard/Dashboard';
export { Timeline } from './Timeline/Timeline';
