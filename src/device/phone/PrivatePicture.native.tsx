import { Image } from 'react-native';

import type { PrivatePictureProps } from './PrivatePicture';

/**
 * On Android, React Native sends the headers only if the source is a list. Without a credential, give it empty headers:
 * if it gets none, a reused view sends the last credential to the next host. If a host redirects the request to another
 * one, both systems leave the credential out.
 */
export const PrivatePicture = ({ uri, credential, ...props }: PrivatePictureProps) => (
  <Image {...props} source={[{ uri, headers: credential ? { Authorization: credential } : {} }]} />
);
