/** Whether an address names a web page. Any other kind could run a script, or show a file, inside the app. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
