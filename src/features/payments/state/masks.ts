/** The address of a payment account, with just enough left to recognise it: "*******ina@example.com". */
export function formatEmailNumber(email?: string | null) {
  if (!email) return '';
  const [name = '', ...domain] = email.split('@');
  return [`*******${name.slice(-3)}`, ...domain].join('@');
}
