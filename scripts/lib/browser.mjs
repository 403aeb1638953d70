import { existsSync } from 'node:fs';
import path from 'node:path';

import { run } from './run.mjs';

// Prefer the headless shell: it sets up no window for each test, which makes the tests a third faster.
const programNames = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

const placesOffThePath = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  path.join(process.env.PROGRAMFILES ?? '', 'Google/Chrome/Application/chrome.exe'),
];

const installCommands = {
  darwin: 'brew install --cask google-chrome',
  win32: 'winget install Google.Chrome',
  linux: 'sudo apt-get install chromium',
};

const onPath = names =>
  names.flatMap(name => (process.env.PATH ?? '').split(path.delimiter).map(folder => path.join(folder, name)));

/** @returns {string | undefined} the Chrome or Chromium that `CHROME_PATH` names, else an installed one */
export function findBrowser() {
  const named = process.env.CHROME_PATH;
  if (named && !existsSync(named)) throw new Error(`CHROME_PATH names ${named}, which doesn't exist.`);
  return named || [...onPath(programNames), ...placesOffThePath].find(existsSync);
}

const mayInstall = () => process.getuid?.() === 0 && onPath(['apt-get']).some(existsSync);

/**
 * Installs a browser if there is none and this process may.
 * @returns {Promise<string>} the path of the browser
 */
export async function ensureBrowser() {
  if (!findBrowser() && mayInstall()) {
    console.log('Installing Chromium…');
    const options = { env: { DEBIAN_FRONTEND: 'noninteractive' }, show: 'nothing' };
    await run('apt-get', ['update'], options);
    await run(
      'apt-get',
      ['install', '--yes', '--no-install-recommends', 'chromium-headless-shell', 'fonts-liberation'],
      options,
    );
  }
  const browser = findBrowser();
  if (browser) return browser;
  const install = installCommands[process.platform] ?? installCommands.linux;
  throw new Error(`The browser tests need Chrome or Chromium. Name one in CHROME_PATH, or run: ${install}`);
}
