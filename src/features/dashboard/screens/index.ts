export { Dashboard } from './Dashboard/Dashboard';
