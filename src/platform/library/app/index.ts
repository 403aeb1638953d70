import { VlmrTelcoLibrary } from '../telco';
import * as orders from './orders';
import * as paidAhead from './paidAhead';
import * as productNames from './productNames';
import * as reads from './reads';

/** The library that the app uses: the telecom layer, adapted to this operator's catalogue. */
export const VlmrLibrary = { ...VlmrTelcoLibrary, ...orders, ...paidAhead, ...productNames, ...reads };
