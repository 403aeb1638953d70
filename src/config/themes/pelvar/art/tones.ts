export const blue = { light: '#2C8CF0', base: '#0064DC', deep: '#0A48A6' };
export const sky = { pale: '#EAF7FD', light: '#D3EFFA', base: '#7ED3F1', deep: '#3DB4E0' };
export const sun = { light: '#FFE98A', base: '#FFD84A', deep: '#F6B11D' };
export const ink = { light: '#586773', base: '#27346A', deep: '#121C24' };
export const skin = { light: '#F1C9A5', base: '#CF9468', deep: '#9C6542' };
export const mist = { light: '#E0EBF3', base: '#B9CAD4', deep: '#8FA3B1' };
export const night = { light: '#22405E', base: '#1A2A3A' };
export const white = '#FFFFFF';
export const green = '#12B76A';
export const red = '#B3133E';
export const coral = '#FF8A5B';

// The light comes from the top left. Large areas have vertical gradients instead, which makes their files far smaller.
const diagonal = 'x2="1" y2="1"';
const downwards = 'x2="0" y2="1"';

const gradients = {
  blue: [diagonal, blue.light, blue.base],
  sun: [diagonal, sun.light, sun.deep],
  patch: [downwards, sky.light, sky.pale],
  daylight: [downwards, '#A9E2F6', sky.pale],
  shallows: [downwards, sky.base, sky.deep],
  sea: [downwards, blue.light, blue.base],
  deepSea: [downwards, '#0555C6', '#143C92'],
  night: [downwards, '#1D334B', night.base],
} as const;

export const gradient = (name: keyof typeof gradients) => `url(#${name})`;

export const gradientDefinitions = Object.entries(gradients)
  .map(
    ([name, [direction, from, to]]) =>
      `<linearGradient id="${name}" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`,
  )
  .join('');
