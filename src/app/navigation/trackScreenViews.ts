import { trackAnalyticsScreenView } from '@/services/analytics';
import { getCurrentRoute } from '@/services/navigation';

let lastKey: string | undefined;

/** For each change of the navigation state. New parameters for the same page are no new view. */
export function trackScreenViews() {
  const route = getCurrentRoute();
  if (route?.key === lastKey) return;
  lastKey = route?.key;
  trackAnalyticsScreenView(route?.name);
}
