import { createContext } from 'react';

/** How far below the window's upper edge a page begins. Its children know their places only within it. */
export const PageTopContext = createContext(0);
