import { mkdir } from 'node:fs/promises';
import path from 'node:path';

import sharp from 'sharp';

import { pictures } from '../src/config/themes/pelvar/art';

async function main() {
  const globe = { file: '../../../../../resources/country-flags/default-flag.gif', width: 100, height: 100 };
  for (const { file, width, height } of [...pictures, globe]) {
    const target = path.join('src/config/themes/pelvar/img', file);
    const background = file.startsWith('apptour/') ? '#1B2550' : '#D3EFFA';
    await mkdir(path.dirname(target), { recursive: true });
    await sharp({ create: { width, height, channels: 3, background } }).toFile(target);
  }
}

void main();
