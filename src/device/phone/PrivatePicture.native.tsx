import { Image } from 'react-native';

import type { PrivatePictureProps } from './PrivatePicture';

/**
 * Android sends the headers only if the source is a list. It also needs empty ones: without any, a reused view would
 * send the last credential to the next host. If a host redirects the request to another one, both systems leave the
 * credential out.
 */
export const PrivatePicture = ({ uri, credential, ...props }: PrivatePictureProps) => (
  <Image {...props} source={[{ uri, headers: { ...(credential && { Authorization: credential }) } }]} />
);
