// The splash that public/index.html draws before any script runs. It lies over the app, as a phone's launch screen
// does.
import { waitAtMost } from '../timeLimit';

/** How long to wait for the pictures, in milliseconds. A celebration's picture comes from another host. */
const PICTURE_PATIENCE = 1000;

/** Removes the page's splash once the app's own splash has its pictures, so that the logo doesn't blink. */
export async function removePageSplash() {
  const pictures = Array.from(document.images, picture => picture.decode());
  await waitAtMost(PICTURE_PATIENCE, Promise.allSettled(pictures));
  document.getElementById('splash')?.remove();
}

/** Returns for how many milliseconds the splash has been visible. Its logo is the page's first painted content. */
export function pageSplashTime() {
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  return paint ? performance.now() - paint.startTime : 0;
}
