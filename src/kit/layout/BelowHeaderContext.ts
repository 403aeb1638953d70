import { createContext } from 'react';

/** True on a screen whose header takes room of its own, so that the page begins below it and not behind it. */
export const BelowHeaderContext = createContext(false);
