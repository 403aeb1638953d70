/** Always load the look-ups with this function: a static import in a worker would put them into the first script. */
export const loadMaps = () => import('./maps');
