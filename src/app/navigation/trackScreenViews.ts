import { trackAnalyticsScreenView } from '@/services/analytics';
import { getCurrentRoute } from '@/services/navigation';

/** The analytics service refuses event names of over 40 characters, and "scene_view_" takes eleven of them. */
const LONGEST = 29;

/** Shortens the words of a longer name: "customiseValidityDuringActivate" becomes "custoValidActiv". */
export const screenName = (route: string) =>
  route.length > LONGEST ? route.replace('During', '').replace(/([a-z]{5}|[A-Z][a-z]{4})[a-z]+/g, '$1') : route;

let lastKey: string | undefined;

/** Called for each change of the navigation state. New parameters for the same page don't count as a new view. */
export function trackScreenViews() {
  const route = getCurrentRoute();
  if (route?.key === lastKey) return;
  lastKey = route?.key;
  trackAnalyticsScreenView(route && screenName(route.name));
}
