import { VlmrCoreLibrary } from '../core';
import * as activity from './activity';
import * as catalog from './catalog';
import * as customer from './customer';
import * as existingLines from './existingLines';
import * as identityDocuments from './identityDocuments';
import * as individuals from './individuals';
import * as lineItems from './lineItems';
import * as lines from './lines';
import * as newLines from './newLines';
import * as offerOrders from './offerOrders';
import * as offers from './offers';
import * as productNames from './productNames';
import * as providerCards from './providerCards';
import * as purchases from './purchases';
import * as summaries from './summaries';
import * as usage from './usage';

/** The core library, together with what a mobile service adds: lines, options, top-ups, usage and their orders. */
export const VlmrTelcoLibrary = {
  ...VlmrCoreLibrary,
  ...activity,
  ...catalog,
  ...customer,
  ...existingLines,
  ...identityDocuments,
  ...individuals,
  ...lineItems,
  ...lines,
  ...newLines,
  ...offerOrders,
  ...offers,
  ...productNames,
  ...providerCards,
  ...purchases,
  ...summaries,
  ...usage,
};
