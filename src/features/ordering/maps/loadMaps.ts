/** The one way to the look-ups. A worker needs them too, and an import of its own would put them into the first script. */
export const loadMaps = () => import('./maps');
