export { Dashboard } from './Dashboard/Dashboard';
export { Timeline } from './Timeline/Timeline';
export { DealsDetails, WhatsNewDetails } from './content/ContentDetails';
export { DealsList, WhatsNewList } from './content/ContentLists';
