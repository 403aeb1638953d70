export { defaultMeanName, markSize, methodRow } from './methodRows';
