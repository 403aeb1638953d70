// Draws every picture. `npm run pictures -- WORD...` draws only those whose path contains one of the words.
import path from 'node:path';

import { pictures } from '../src/config/themes/pelvar/art';
import { writePicture } from './writePicture';

const words = process.argv.slice(2);
const wanted = pictures.filter(({ file }) => words.length === 0 || words.some(word => file.includes(word)));

if (wanted.length === 0) {
  console.error(`No picture has ${words.join(' or ')} in its path.`);
  process.exit(1);
}

void Promise.all(wanted.map(picture => writePicture(path.join(__dirname, '..'), picture)));
