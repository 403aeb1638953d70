import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { images } from '@/config/themes/pelvar/images';
import { isRecord } from '@/services/records';

import { Tile, Tiles } from '../Tiles';

const SIDE = 112;

const isPicture = (entry: unknown): entry is ImageSourcePropType =>
  typeof entry === 'number' || (isRecord(entry) && typeof entry.uri === 'string');

/** Lists the pictures in all nested lists and records, each named by its keys with dots between them. */
function picturesIn(entry: unknown, path: string[] = []): { name: string; source: ImageSourcePropType }[] {
  if (isPicture(entry)) return [{ name: path.join('.'), source: entry }];
  if (typeof entry !== 'object' || !entry) return [];
  return Object.entries(entry).flatMap(([key, inner]) => picturesIn(inner, [...path, key]));
}

export function PicturesSection() {
  return (
    <Tiles>
      {picturesIn(images).map(({ name, source }) => (
        <Tile key={name} name={name} width={SIDE}>
          <Image aria-hidden source={source} resizeMode="contain" style={styles.picture} />
        </Tile>
      ))}
    </Tiles>
  );
}

const styles = StyleSheet.create({
  // On this tint, white pictures are visible in light mode and dark pictures in dark mode.
  picture: { width: SIDE, height: SIDE, borderRadius: 8, backgroundColor: 'rgba(128, 148, 168, 0.16)' },
});
