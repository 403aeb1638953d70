import * as accounting from './accounting';
import * as catalog from './catalog';
import * as characteristics from './characteristics';
import * as clearancePlans from './clearancePlans';
import * as contacts from './contacts';
import * as contracts from './contracts';
import * as drafts from './drafts';
import * as exemptions from './exemptions';
import * as history from './history';
import * as logins from './logins';
import * as offers from './offers';
import * as orders from './orders';
import * as parties from './parties';
import * as paymentMeanProducts from './paymentMeanProducts';
import * as paymentMeans from './paymentMeans';
import * as products from './products';
import * as relationships from './relationships';
import * as supplyContracts from './supplyContracts';
import * as vouchers from './vouchers';

/**
 * Builds and reads the platform's records. Its topics import each other's functions. Only a function that a higher
 * layer replaces is called through `this`, so that the replacement runs.
 */
export const VlmrCoreLibrary = {
  ...accounting,
  ...catalog,
  ...characteristics,
  ...clearancePlans,
  ...contacts,
  ...contracts,
  ...drafts,
  ...exemptions,
  ...history,
  ...logins,
  ...offers,
  ...orders,
  ...parties,
  ...paymentMeanProducts,
  ...paymentMeans,
  ...products,
  ...relationships,
  ...supplyContracts,
  ...vouchers,
};
