import { readFileSync } from 'node:fs';

function addBeside(source: string, anchor: RegExp, lines: string, join: (found: string) => string) {
  if (source.includes(lines)) return source;
  if (!anchor.test(source)) throw new Error(`A config plugin finds no ${anchor} in the native project.`);
  return source.replace(anchor, join);
}

/**
 * Adds lines after the first match, unless they are there already. Throws if nothing matches: otherwise a changed
 * template would silently leave a service out.
 */
export const addAfter = (source: string, anchor: RegExp, lines: string) =>
  addBeside(source, anchor, lines, found => `${found}\n${lines}`);

/** Like `addAfter`, but adds the lines before the match. */
export const addBefore = (source: string, anchor: RegExp, lines: string) =>
  addBeside(source, anchor, lines, found => `${lines}\n${found}`);

/**
 * Returns the repositories in a library's build file. The app's build doesn't use them, so the app must name them too.
 */
export function mavenRepositoriesOf(packageName: string) {
  const buildFile = readFileSync(require.resolve(`${packageName}/android/build.gradle`), 'utf8');
  return buildFile.match(/(?<=\burl ["'])https:[^"']+/g) ?? [];
}
