import { SuccessPage, type SuccessPageProps } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

/** Shows how the last operation on a line ended, and leads back to the dashboard. */
export function LineResultPage(props: Omit<SuccessPageProps, 'error' | 'confirmButtonAction'>) {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => pageErrorSelector(state, 'suspendSwapTerminateLine'));
  return <SuccessPage {...props} error={error} confirmButtonAction={() => dispatch(resetToDashboard())} />;
}
