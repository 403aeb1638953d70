type Typed = string | null | undefined;

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Returns a phone number as it is stored, "0123456789", from any form, such as "+60 12 345 6789". */
export const nationalNumberOf = (text: string) => digitsOf(text).replace(/^6(?=0)/, '');

function groupDigits(digits: string, style?: string) {
  if (digits.length >= 10) {
    const endStart = digits.length === 10 ? 6 : 7;
    const [prefix, middle, end] = [digits.slice(0, 3), digits.slice(3, endStart), digits.slice(endStart)];
    if (style === '1') return `${prefix.slice(0, 1)} ${prefix.slice(1)} ${middle} ${end}`;
    return `${prefix}-${middle}${style === '2' ? ' ' : '-'}${end}`;
  }
  const isBeingTyped = digits.length >= 4 && digits.length <= 6 && style !== '1' && style !== '2';
  return isBeingTyped ? `${digits.slice(0, 3)}-${digits.slice(3)}` : digits;
}

/** Style "1" is "0 12 345 6789", "2" is "012-345 6789", none is "012-345-6789". `withPrefix` puts "+6" before it. */
export function formatPhone(number: Typed, withPrefix = false, style?: '1' | '2') {
  return number ? `${withPrefix ? '+6' : ''}${groupDigits(digitsOf(number), style)}` : '';
}

/** For a field in which a number is typed or pasted. It ignores the further arguments that a form may pass. */
export const formatMNPPhone = (number: Typed) => formatPhone(nationalNumberOf(number ?? ''));

/** Puts the slashes into a date while it is typed. */
export function formatBirthdate<Value extends Typed>(value: Value): Value | string {
  if (!value) return value;
  const digits = digitsOf(value);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
}

export function formatMaskedNRIC(number: Typed) {
  const text = number ?? '';
  return text.length === 12 ? `XXXXXX-${text.slice(6, 8)}-${text.slice(8)}` : 'X'.repeat(text.length);
}

export const formatMaskedCardNo = (number: Typed) => number?.match(/.{1,4}/g)?.join('-') ?? '';
