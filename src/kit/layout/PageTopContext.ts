import { createContext } from 'react';

/**
 * The distance from the top of the window to the top of the page, in points. Views know only their place in the page.
 */
export const PageTopContext = createContext(0);
