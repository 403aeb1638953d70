import { dismissSnackbar, snackbarSelector } from '@/features/dashboard/state';
import { SnackbarModal } from '@/kit/modals/SnackbarModal';
import { useAppDispatch, useAppSelector } from '@/services/store';

/** The app's one snackbar, which `showSnackbar` opens. */
export function Snackbar() {
  const dispatch = useAppDispatch();
  return <SnackbarModal {...useAppSelector(snackbarSelector)} onClose={() => dispatch(dismissSnackbar())} />;
}
