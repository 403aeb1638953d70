export interface PriceFormat {
  unit: string;
  /** "%u" stands for the unit, "%n" for the number. */
  format: string;
  separator: string;
  delimiter: string;
  /** Whether a minus sign stands before the whole text, or else right before the number. */
  sign_first: boolean;
  precision: number;
}

export function writePrice(amount: number, { unit, format, separator, delimiter, sign_first, precision }: PriceFormat) {
  const digits = Math.abs(amount).toFixed(precision);
  const [whole = '', decimals] = digits.split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, () => delimiter);
  const number = decimals ? grouped + separator + decimals : grouped;
  const sign = amount < 0 && Number(digits) > 0 ? '-' : '';
  const write = (text: string) => format.replace(/%[un]/g, mark => (mark === '%u' ? unit : text));
  return sign_first ? sign + write(number) : write(sign + number);
}
