import { fetchAdapter, getConfig } from '../transport';
import { VelmoraAPI } from './VelmoraAPI';

export type { Period } from './addresses';
export { OrderOutcomeUnknown } from './lostOrders';
export { orderNews, type ClientNews } from './orderNews';
export { VelmoraTelcoAPI } from './VelmoraTelcoAPI';
export { VelmoraAPI };

export const velmoraApi = new VelmoraAPI(getConfig, fetchAdapter);
