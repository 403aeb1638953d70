import type { Page } from '@playwright/test';

/** Notes every heading that the page shows from now on, even for a moment. The returned function lists them. */
export async function watchHeadings(page: Page) {
  const seen = new Set<string>();
  await page.exposeFunction('sawHeading', (text: string) => seen.add(text));
  await page.evaluate(() => {
    const report = () =>
      document.querySelectorAll('[role=heading]').forEach(node => Reflect.get(window, 'sawHeading')(node.textContent));
    new MutationObserver(report).observe(document, { subtree: true, childList: true, characterData: true });
  });
  return () => [...seen].join('\n');
}
