import path from 'node:path';

import type { FastifyInstance } from 'fastify';

import { contentPictures } from '../pictures/content';
import { harvestPictures } from '../pictures/harvest';
import { identityPictures } from '../pictures/identity';

// Don't use `require.resolve` here: under `npm start` it adds a query to the path, and then the file isn't found.
const fonts = path.join(__dirname, '../../node_modules/@expo-google-fonts/montserrat');
const fontFiles = [path.join(fonts, '700Bold/Montserrat_700Bold.ttf')];

const folders = { content: contentPictures, 'events/harvest': harvestPictures, specimens: identityPictures };

export async function render(drawing: string) {
  // Loaded only now: the renderer keeps a handle open, and most tests never ask for a picture.
  const { renderAsync } = await import('@resvg/resvg-js');
  return (await renderAsync(drawing, { font: { fontFiles, loadSystemFonts: false } })).asPng();
}

/** Draws each picture at its first request, so that there are no picture files to keep up to date. */
export function pictureRoutes(app: FastifyInstance) {
  for (const [folder, pictures] of Object.entries(folders)) {
    for (const [file, drawing] of Object.entries(pictures)) {
      let made: Promise<Buffer> | undefined;
      app.get(`/${folder}/${file}`, async (_, reply) => {
        made ??= render(drawing);
        return reply
          .type('image/png')
          .header('Cache-Control', 'max-age=3600')
          .send(await made);
      });
    }
  }
}
