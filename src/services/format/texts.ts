type Typed = string | null | undefined;

const DISPLAY_NAME_LENGTH = 25;

/** The words between a person's own name and the father's. The first of this list that a name contains counts. */
const nameMarkers = [/ BIN /i, / BINTI /i, / A\/L /i, / A\/P /i];

export const removeSpecialCharacters = (text: Typed) => (text ?? '').replace(/[^0-9A-Za-z\u00C0-\u00FF ]/g, '');

export function formatNonPrintableCharacter<Value extends Typed>(text: Value): Value | string {
  return text ? text.replace(/[^\u0020-\u007E]/g, '') : text;
}

/** Returns the catalogue code by which a reward's label is found. */
export const formatRewardAddOn = (code: Typed) => (code?.includes('RLH') ? code : (code ?? '').replace('KO', 'OZ'));

export const formatMaxCharacter = (max: number, text: Typed) => [...(text ?? '')].slice(0, max).join('');

export function formatDisplayName(name: Typed) {
  if (!name) return null;
  const marker = nameMarkers.find(candidate => candidate.test(name));
  return formatMaxCharacter(DISPLAY_NAME_LENGTH, marker ? name.slice(0, name.search(marker)) : name);
}

/** Keeps the words of an amount, a date or a link on the same line. */
export const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');
