import { navigate, type NavigationParams } from '@/services/navigation';
import type { AppThunk } from '@/services/store';

import { setNextActionSwapSim } from '../../state';

/** Opens the activation for a SIM that takes over an existing line. */
export const startSimSwap =
  (page: NavigationParams = { screen: 'selectSimType' }): AppThunk =>
  dispatch => {
    dispatch(setNextActionSwapSim('swapSim'));
    navigate('activate', page);
  };
