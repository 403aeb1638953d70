import { selectUsage } from '@/features/dashboard/state';
import { navigate } from '@/services/navigation';
import { onEvery } from '@/services/store';

import { goToInternationalTopUpOfZone } from './actions';
import { selectUsageSaga } from './selectUsageSaga';

export function* iddSaga() {
  yield* onEvery(selectUsage, selectUsageSaga);
  yield* onEvery(goToInternationalTopUpOfZone, () => navigate('chooseInternationalOptions'));
}
