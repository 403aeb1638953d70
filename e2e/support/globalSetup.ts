import { ensureBrowser } from '../../scripts/lib/browser.mjs';
import { ensurePreview } from '../../scripts/lib/preview.mjs';

export default async function globalSetup() {
  process.env.CHROME_PATH = await ensureBrowser();
  await ensurePreview();
}
