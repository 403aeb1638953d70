import { ListState } from '@/kit';
import { onDemand } from '@/services/onDemand';

import type { HtmlProps } from './HtmlDocument';

const useRenderer = onDemand(() => import('./HtmlDocument'));

/**
 * Draws HTML that isn't the app's own. The renderer is a large script, so it is loaded only when there is something to
 * draw.
 */
export function Html(props: HtmlProps) {
  const { module, status, retry } = useRenderer();
  if (module) return <module.HtmlDocument {...props} />;
  return <ListState compact status={status} placeholders={{ count: 3, height: 14 }} onRetry={retry} />;
}
