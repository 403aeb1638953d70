import { navigate } from '@/services/navigation';
import { onEvery } from '@/services/store';

import { goToInternationalTopUpOfZone } from './actions';

export function* iddSaga() {
  yield* onEvery(goToInternationalTopUpOfZone, () => navigate('chooseInternationalOptions'));
}
