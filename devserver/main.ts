import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import path from 'node:path';

import { sampleLogins } from './data/customers';
import { startPlatform } from './server';

export function chosenPort() {
  const port = Number(process.env.PORT || 3000);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) throw new Error(`PORT is no port: ${process.env.PORT}`);
  return port;
}

/**
 * Returns this computer's network address if EXPO_PUBLIC_HOST_DEV names it. An iPhone can't reach the platform on
 * localhost.
 */
function chosenHost() {
  const given = process.env.EXPO_PUBLIC_HOST_DEV;
  const name = given && new URL(given).hostname;
  const ownAddresses = Object.values(networkInterfaces()).flatMap(list => list?.map(({ address }) => address));
  return name && ownAddresses.includes(name) ? name : undefined;
}

export const explainTakenPort = (port: number) => (error: NodeJS.ErrnoException) => {
  throw error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken. Name another one in PORT.`) : error;
};

export function printWelcome(url: string) {
  const logins = sampleLogins.map(
    ({ email, password, goodFor }) => `  ${email.padEnd(19)}${password.padEnd(16)}${goodFor}`,
  );
  console.log(
    [
      '',
      'Sample customers:',
      ...logins,
      '',
      `The app:           ${url}`,
      `As on an iPhone:   ${url}/ios`,
      `Order a SIM:       ${url}/#signUp`,
      `Mailed codes:      ${url}/mail`,
      `For the camera:    ${url}/samples`,
      '',
    ].join('\n'),
  );
}

export async function serve(preview: string) {
  const port = chosenPort();
  const isBuilt = existsSync(path.join(preview, 'index.html'));
  const options = { port, host: chosenHost(), preview: isBuilt ? preview : undefined };
  const { url } = await startPlatform(options).catch(explainTakenPort(port));
  printWelcome(url);
  if (!isBuilt) console.log('There is no built preview: only the API answers.');
}
