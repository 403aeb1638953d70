import { createContext } from 'react';

/** True if the page begins below the header. Otherwise the header lies over the page, which must leave room for it. */
export const BelowHeaderContext = createContext(false);
