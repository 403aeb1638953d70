import { Image, type ImageRequireSource, type ImageURISource } from 'react-native';

import { platform } from '@/config/platform';

type ImageSize = Pick<ImageURISource, 'width' | 'height'>;

const UNKNOWN_SIZE = { width: 1, height: 1 };

/** Returns a picture's size. For a remote picture that doesn't state it, the caller must choose one. */
export function resolveImageDimensions(source?: ImageURISource | ImageRequireSource | null): ImageSize {
  if (!source) return UNKNOWN_SIZE;
  if (typeof source === 'object') return { width: source.width, height: source.height };
  // Only in a phone bundle is a picture a number, and only there can React Native find its size.
  const asset = platform.isBrowser ? undefined : Image.resolveAssetSource(source);
  return asset ? { width: asset.width, height: asset.height } : UNKNOWN_SIZE;
}

/** A picture of unknown size counts as square. */
export function heightPerWidth(source: ImageURISource | ImageRequireSource) {
  const { width, height } = resolveImageDimensions(source);
  return width && height ? height / width : 1;
}
