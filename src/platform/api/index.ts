import { fetchAdapter, getConfig } from '../transport';
import { VelmoraAPI } from './VelmoraAPI';

export type { Period } from './addresses';
export { orderNews, OrderOutcomeUnknown, type ClientNews } from './sentOrders';
export { VelmoraTelcoAPI } from './VelmoraTelcoAPI';
export { VelmoraAPI };

export const velmoraApi = new VelmoraAPI(getConfig, fetchAdapter);
