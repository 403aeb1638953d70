import { createContext } from 'react';

/** The distance from the window's top to the page's, in points. Views know only their place in the page. */
export const PageTopContext = createContext(0);
