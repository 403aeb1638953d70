import AxeBuilder from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

/** Waits until nothing is fading in: half-faded words have too little contrast for the scan. */
const fadesHaveEnded = (page: Page) =>
  page.evaluate(async () => {
    const opacities = () =>
      Array.from(
        document.querySelectorAll('[style*=opacity], [role=dialog] > *'),
        part => getComputedStyle(part).opacity,
      ).join();
    let before;
    do {
      before = opacities();
      await new Promise(requestAnimationFrame);
      await new Promise(requestAnimationFrame);
    } while (opacities() !== before);
  });

/**
 * Checks the page, or a part of it, against the accessibility rules. The test continues after a finding, and then
 * fails.
 */
export async function scan(page: Page, where: string, within?: string) {
  await fadesHaveEnded(page);
  const axe = new AxeBuilder({ page });
  const { violations } = await (within ? axe.include(within) : axe).analyze();
  const findings = violations.flatMap(({ id, nodes }) =>
    nodes.map(node => `${id}: ${node.html.slice(0, 200)} ${node.failureSummary}`),
  );
  expect.soft(findings, where).toEqual([]);
}
