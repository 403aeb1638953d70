// The splash that public/index.html draws before any script has run. It lies over the app, like a phone's launch screen.
import { waitAtMost } from '../timeLimit';

/** A picture that takes longer, such as a celebration's from another host, isn't waited for. */
const PICTURE_PATIENCE = 1000;

/** It goes once the app's own splash has its picture, so that the logo doesn't blink. */
export async function removePageSplash() {
  const pictures = Array.from(document.images, picture => picture.decode());
  await waitAtMost(PICTURE_PATIENCE, Promise.allSettled(pictures));
  document.getElementById('splash')?.remove();
}

/** The logo is the first content that the page paints. */
export function pageSplashTime() {
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  return paint ? performance.now() - paint.startTime : 0;
}
