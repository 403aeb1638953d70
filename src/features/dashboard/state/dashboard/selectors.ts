import type { RootState } from '@/services/store';

export const snackbarSelector = (state: RootState) => state.dashboard.snackbar;
