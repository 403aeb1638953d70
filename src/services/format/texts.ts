type Typed = string | null | undefined;

const DISPLAY_NAME_LENGTH = 25;

/** What some keyboards type and, at the same positions, what the app's fields take. An iPhone types the curved quotes. */
const TYPED = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९‘’“”–—';
const PLAIN = `012345678901234567890123456789''""--`;
const UNUSUAL = new RegExp(`[${TYPED}]`, 'g');

/**
 * Characters that the customer can't see, such as the marks for the writing direction around a number from the
 * contacts. While she composes Chinese, an iPhone puts U+2006 between the syllables.
 */
const INVISIBLE = /[\u00ad\u061c\u2006\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** The words between a person's own name and the father's. The first of this list that a name contains counts. */
const nameMarkers = [/ BIN /i, / BINTI /i, / A\/L /i, / A\/P /i];

/**
 * Returns a typed or pasted text as the rules for fields expect it: with the digits 0 to 9, straight quotes, short dashes
 * and plain spaces, and without characters that the customer can't see. Android keeps the line breaks of a pasted text in
 * a field with one line, and shows them as spaces.
 */
export const withPlainCharacters = (text: string) =>
  text
    .replace(INVISIBLE, '')
    .replace(/\s/g, ' ')
    .replace(UNUSUAL, character => PLAIN.charAt(TYPED.indexOf(character)));

/** For a code or a number. Number pads have a key for a space, too, and keyboards add one to what they suggest. */
export const withoutSpaces = (text: string) => text.replace(/\s/g, '');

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
