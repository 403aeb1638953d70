import { mkdir } from 'node:fs/promises';
import path from 'node:path';

import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

import type { Picture } from '../src/config/themes/pelvar/art';

// Use the font from the packages: system fonts differ from one computer to the next.
const font = {
  loadSystemFonts: false,
  fontFiles: [require.resolve('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf')],
};

function encode({ file, svg }: Picture) {
  const image = sharp(new Resvg(svg, { font }).render().asPng());
  if (file.endsWith('.jpg')) return image.jpeg({ quality: 92, chromaSubsampling: '4:4:4' });
  if (file.endsWith('.gif')) return image.gif();
  return image.png({ palette: true, dither: 0, effort: 10, compressionLevel: 9 });
}

export async function writePicture(root: string, picture: Picture): Promise<void> {
  const target = path.join(root, picture.file);
  await mkdir(path.dirname(target), { recursive: true });
  await encode(picture).toFile(target);
}
