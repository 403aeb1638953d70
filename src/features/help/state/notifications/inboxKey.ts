import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Returns the key that proves to the push service that the app may read this customer's inbox. */
export const inboxKeyOf = ({ apiKey, secret, externalId }: Record<'apiKey' | 'secret' | 'externalId', string>) =>
  bytesToHex(hmac(sha256, utf8ToBytes(secret), utf8ToBytes(apiKey + externalId)));
