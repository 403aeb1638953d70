/** The system's secure store takes only letters, digits, ".", "-" and "_" in a key. */
export const secureKey = (key: string) => key.replace(/\//g, '.').replace(/[^\w.-]/g, '');
