import { AppConfig } from '../appConfig';
import { editionTheme, type Theme } from './pelvar';

/** The same object for the life of the process: a switch refills it, so nobody holds a stale copy. */
export const currentTheme: Theme = { ...editionTheme };

export let themeSwitchEnabled = false;

let themes: readonly Theme[] = [];
let currentIndex = 0;

function makeCurrent(index: number) {
  currentIndex = index;
  for (const key of Object.keys(currentTheme)) Reflect.deleteProperty(currentTheme, key);
  // The web build lists no theme, yet draws with the same style sheets.
  Object.assign(currentTheme, themes[index] ?? editionTheme);
}

export function loadThemes(list: readonly Theme[]) {
  themes = list;
  themeSwitchEnabled = list.length > 1;
  makeCurrent(0);
}

/** Steps to the next theme, if there is one, and gives the current theme's name. */
export function changeTheme() {
  if (themeSwitchEnabled) makeCurrent((currentIndex + 1) % themes.length);
  return currentTheme.name;
}

/** A name that no theme has, saved by an earlier version, changes nothing. Gives the current theme's name. */
export function setTheme(name: string) {
  const index = themes.findIndex(theme => theme.name === name);
  if (index >= 0) makeCurrent(index);
  return currentTheme.name;
}

loadThemes(AppConfig.themes);
