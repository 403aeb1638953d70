import { useEffect, useState } from 'react';
import { Image } from 'react-native';

/** Returns the natural size of a picture on the web. Undefined until it is known, or if the picture can't be read. */
export function usePictureSize(uri: string) {
  const [size, setSize] = useState<{ uri: string; width: number; height: number }>();
  useEffect(() => {
    Image.getSize(
      uri,
      (width, height) => width > 0 && height > 0 && setSize({ uri, width, height }),
      () => undefined,
    );
  }, [uri]);
  return size?.uri === uri ? size : undefined;
}
