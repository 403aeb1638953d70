import { withTopics } from '../withTopics';
import { ApiRoots } from './ApiRoots';
import * as billingEndpoints from './billingEndpoints';
import * as catalogEndpoints from './catalogEndpoints';
import * as customerEndpoints from './customerEndpoints';
import * as orderEndpoints from './orderEndpoints';
import * as usageEndpoints from './usageEndpoints';

/** The endpoints that every installation of the platform has. */
export const VlmrCoreAPI = withTopics(ApiRoots, {
  ...billingEndpoints,
  ...catalogEndpoints,
  ...customerEndpoints,
  ...orderEndpoints,
  ...usageEndpoints,
});
