import { readFileSync } from 'node:fs';

/** Adds lines behind the first match, once. A template that has changed stops the build: a service would fail unseen. */
export function addAfter(source: string, anchor: RegExp, lines: string) {
  if (source.includes(lines)) return source;
  if (!anchor.test(source)) throw new Error(`A config plugin finds no ${anchor} in the native project.`);
  return source.replace(anchor, found => `${found}\n${lines}`);
}

/** A library's own repositories don't count when the app is linked, so the app must name them too. */
export function mavenRepositoriesOf(packageName: string) {
  const buildFile = readFileSync(require.resolve(`${packageName}/android/build.gradle`), 'utf8');
  return buildFile.match(/(?<=\burl ["'])https:[^"']+/g) ?? [];
}
