import AxeBuilder from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

/** Words that are still fading in would be found to lack contrast. */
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

/** Checks the page, or a part of it, against the accessibility rules. A finding fails the test at its end. */
export async function scan(page: Page, where: string, within?: string) {
  await fadesHaveEnded(page);
  const axe = new AxeBuilder({ page });
  const { violations } = await (within ? axe.include(within) : axe).analyze();
  const findings = violations.flatMap(({ id, nodes }) =>
    nodes.map(node => `${id}: ${node.html.slice(0, 200)} ${node.failureSummary}`),
  );
  expect.soft(findings, where).toEqual([]);
}
