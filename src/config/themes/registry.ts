import { AppConfig } from '../appConfig';
import { editionTheme, type Theme } from './pelvar';

/** Always the same object: a change of the theme replaces its entries, so that every importer sees the new ones. */
export const currentTheme: Theme = { ...editionTheme };

export let themeSwitchEnabled = false;

let themes: readonly Theme[] = [];
let currentIndex = 0;

function makeCurrent(index: number) {
  currentIndex = index;
  for (const key of Object.keys(currentTheme)) Reflect.deleteProperty(currentTheme, key);
  // The web build lists no theme, but its style sheets need the edition's theme too.
  Object.assign(currentTheme, themes[index] ?? editionTheme);
}

export function loadThemes(list: readonly Theme[]) {
  themes = list;
  themeSwitchEnabled = list.length > 1;
  makeCurrent(0);
}

/** Changes to the next theme, if there is one, and returns the current theme's name. */
export function changeTheme() {
  if (themeSwitchEnabled) makeCurrent((currentIndex + 1) % themes.length);
  return currentTheme.name;
}

/**
 * Changes to the theme of that name, and returns the current theme's name. An earlier version may have stored a name
 * that no theme has: then nothing changes.
 */
export function setTheme(name: string) {
  const index = themes.findIndex(theme => theme.name === name);
  if (index >= 0) makeCurrent(index);
  return currentTheme.name;
}

loadThemes(AppConfig.themes);
