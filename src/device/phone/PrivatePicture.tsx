import { useEffect, useState } from 'react';
import { Image, type ImageProps } from 'react-native';

import { ignoringFailure } from '../outcomes';

export interface PrivatePictureProps extends Omit<ImageProps, 'source'> {
  uri: string;
  /** Sent as the header "Authorization". */
  credential?: string;
}

/** Shows a picture for which its host wants a credential. A browser's `Image` can't send one, so this fetches it. */
export function PrivatePicture({ uri, credential, ...props }: PrivatePictureProps) {
  const [address, setAddress] = useState<string>();

  useEffect(() => {
    const request = new AbortController();
    let fetched: string | undefined;
    ignoringFailure(async () => {
      const headers = credential ? { Authorization: credential } : undefined;
      const response = await fetch(uri, { headers, credentials: 'omit', signal: request.signal });
      if (!response.ok) return;
      fetched = URL.createObjectURL(await response.blob());
      setAddress(fetched);
    });
    return () => {
      request.abort();
      if (fetched) URL.revokeObjectURL(fetched);
    };
  }, [uri, credential]);

  return <Image {...props} source={{ uri: address }} />;
}
