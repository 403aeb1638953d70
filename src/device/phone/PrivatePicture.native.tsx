import { Image } from 'react-native';

import type { PrivatePictureProps } from './PrivatePicture';

/** If the host redirects the request to another one, both systems leave the credential out. */
export const PrivatePicture = ({ uri, credential, ...props }: PrivatePictureProps) => (
  <Image {...props} source={{ uri, headers: credential ? { Authorization: credential } : undefined }} />
);
