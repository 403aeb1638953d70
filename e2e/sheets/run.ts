/*
 * Takes pictures of the named screens at every chosen width, mode and language, and writes them on
 * sheets as PNG files. The areas folder serves as the register: allScreens imports each file
 * there, and the given names are matched against the result. sideBySide then shoots several tasks
 * at once, layOut arranges the shots, and the paths of the sheets are printed. A screen that fails
 * still gets its place on a sheet, but the command ends with exit code 1.
 */
import { chromium } from '@playwright/test';
import { mkdirSync, readdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';

import { ensureBrowser } from '../../scripts/lib/browser.mjs';
import { ensurePreview } from '../../scripts/lib/preview.mjs';
import { command, inProject, root } from '../../scripts/lib/project.mjs';
import { layOut } from './layOut';
import { shoot } from './shoot';
import type { SheetScreens, Shot } from './types';

const usage = `npm run sheets -- AREA|AREA/SCREEN... [options]
  --widths 320,390,1440   also 360 and 430
  --modes light,dark
  --languages en          the device's language
  --out FOLDER            default: a folder among the system's temporary files
  --jobs 3                how many pictures are taken at once`;

const { values: options, positionals: names } = parseArgs({
  allowPositionals: true,
  options: {
    widths: { type: 'string', default: '320,390,1440' },
    modes: { type: 'string', default: 'light,dark' },
    languages: { type: 'string', default: 'en' },
    out: { type: 'string', default: path.join(tmpdir(), 'sheets', path.basename(root)) },
    jobs: { type: 'string', default: '3' },
  },
});

/**
 * Combines all the options: the defaults give 3 widths × 2 modes × 1 language = 6 pictures of each
 * screen.
 */
const variants = options.widths
  .split(',')
  .map(Number)
  .flatMap(width =>
    options.modes.split(',').flatMap(mode => options.languages.split(',').map(language => ({ width, mode, language }))),
  );

async function allScreens() {
  const folder = inProject('e2e', 'sheets', 'areas');
  const areas = readdirSync(folder).map(async file => {
    // Needs a file URL, because import() doesn't take an absolute Windows path that begins with a
    // drive letter.
    const { screens }: { screens: SheetScreens } = await import(pathToFileURL(path.join(folder, file)).href);
    return Object.entries(screens).map(([name, screen]) => ({ id: `${path.parse(file).name}/${name}`, screen }));
  });
  return (await Promise.all(areas)).flat();
}

async function sideBySide<Task, Result>(tasks: Task[], work: (task: Task) => Promise<Result>) {
  const results: Result[] = [];
  // The workers share this one iterator, so each task goes to a single worker.
  const queue = tasks.entries();
  const worker = async () => {
    // Stored by index, since tasks may finish out of order and the shots must keep the order of
    // the names.
    for (const [index, task] of queue) results[index] = await work(task);
  };
  await Promise.all(Array.from({ length: Number(options.jobs) }, worker));
  return results;
}

async function makeSheets() {
  const screens = await allScreens();
  // The slash keeps a name to a whole area: `topUps` finds `topUps/menu`, but no area that merely
  // begins with the same letters.
  const screensOf = (name: string) => screens.filter(({ id }) => id === name || id.startsWith(`${name}/`));
  if (names.length === 0 || names.some(name => screensOf(name).length === 0)) {
    throw new Error(`${usage}\n\nScreens: ${screens.map(({ id }) => id).join(' ')}`);
  }

  await ensurePreview();
  const browser = await chromium.launch({ executablePath: await ensureBrowser() });
  const tasks = names.flatMap(screensOf).flatMap(entry => variants.map(variant => ({ ...entry, variant })));
  const shots = await sideBySide(tasks, async ({ id, screen, variant }): Promise<Shot> => {
    const label = `${id} ${variant.width} ${variant.mode} ${variant.language}`;
    const { image, faults } = await shoot(browser, screen, variant);
    if (faults.length === 0) return { label, image };
    console.error(`${label}: ${faults.join('\n')}`);
    process.exitCode = 1;
    return { label: `FAILED ${label}`, image };
  }).finally(() => browser.close());

  mkdirSync(options.out, { recursive: true });
  for (const [index, sheet] of (await layOut(shots)).entries()) {
    // Uses the first name alone: `topUps/menu vouchers` gives topUps-menu-1.png, topUps-menu-2.png
    // and so on.
    const file = path.join(options.out, `${names[0]?.replace('/', '-')}-${index + 1}.png`);
    await sheet.toFile(file);
    console.log(file);
  }
}

void command(makeSheets);
