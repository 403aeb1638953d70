export type { Theme } from './pelvar';
export { changeTheme, currentTheme, loadThemes, setTheme, themeSwitchEnabled } from './registry';
export { getCatalogStyle, getUsageStyle } from './styles';
export type { ColorStops, GlyphName } from './types';
