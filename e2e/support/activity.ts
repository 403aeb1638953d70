/*
 * Makes activity records for a customer's timeline and sets them through the control client, which
 * is given the email from the sample credentials.
 */
import type { Activity } from '../../devserver/records';
import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';

const MINUTE = 60_000;

/** Makes the entries "Entry 1", "Entry 2"… a minute apart, newest first. Each given record changes one entry. */
export function activityEntries(changes: readonly Partial<Activity>[] | number): Activity[] {
  // The number 3 gives the titles "Entry 1" to "Entry 3". Records in a given list keep the title
  // null unless they set one.
  const list =
    typeof changes === 'number'
      ? Array.from({ length: changes }, (_, index) => ({ title: `Entry ${index + 1}` }))
      : changes;
  // Read once, so that the gaps are exactly a minute: the third entry is dated 120,000
  // milliseconds before the first.
  const now = Date.now();
  return list.map((change, index) => ({
    ouid: `N${index}`,
    type: 'RENEWAL_OK',
    title: null,
    body: null,
    notificationDate: now - index * MINUTE,
    dateTimeCreate: now - index * MINUTE,
    parameters: {},
    ...change,
  }));
}

export const setActivity = (control: Control, customer: SampleCustomer, entries: Activity[]) =>
  control.changeCustomer(credentialsOf(customer).email, { notification: { TIMELINE: entries, WEB: [] } });
