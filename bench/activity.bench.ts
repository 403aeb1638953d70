import { activityEntries, setActivity } from '../e2e/support/activity';
import { openFromProfile } from '../e2e/support/profile';
import { compareFirstRows } from './firstRows';

void compareFirstRows({
  name: 'the activity',
  route: 'timeline',
  row: '[role=article]',
  async prepare(page, control, entries) {
    await setActivity(control, 'aina', activityEntries(entries));
    await openFromProfile(page, 'aina');
  },
});
