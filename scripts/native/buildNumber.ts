import { version } from '../../package.json';

/**
 * The number by which the stores tell uploads apart. It must rise with each upload, so it follows from the version:
 * 1.2.3 gives 1020300. For another upload of the same version, set EXPO_PUBLIC_UPLOAD_NUMBER to 1, then 2, and so on.
 */
export function buildNumber(of = version, upload = process.env.EXPO_PUBLIC_UPLOAD_NUMBER || '0') {
  const parts = [...of.split('.'), upload];
  const isValid = parts.length === 4 && parts.every((part, index) => /^\d+$/.test(part) && (!index || part.length < 3));
  if (!isValid) {
    throw new Error(`Version "${of}", upload "${upload}": each number after the first must be between 0 and 99.`);
  }
  return parts.reduce((number, part) => number * 100 + Number(part), 0);
}
