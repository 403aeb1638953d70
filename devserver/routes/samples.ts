/*
 * Shows the world's camera samples in two forms, a page and a JSON list, both built from
 * `cameraSamples` at each request. A third route draws the picture of a SIM card for a serial,
 * using the renderer that the picture routes share.
 */
import type { FastifyInstance } from 'fastify';

import { cameraSamples, type CameraSample } from '../data/cameraSamples';
import { html, sendPage } from '../http/html';
import { simCardPicture } from '../pictures/simCard';
import type { World } from '../world';
import { render } from './pictures';

/**
 * The default turns a sample without a barcode into an empty line.
 */
const article = ({ name, does, picture, barcode = '' }: CameraSample) =>
  html`<article>
    <h2>${name}</h2>
    <p>${does}</p>
    <p><img src="${picture}" alt="${name}" style="max-width: 100%; max-height: 22rem" /></p>
    <p><b>${barcode}</b></p>
  </article>`;

/**
 * Shows what can be held before a camera: as a page that a phone can scan, and as a list for the preview's own camera.
 */
export function sampleRoutes(app: FastifyInstance, world: World) {
  // The samples depend on the world's present state, so the browser mustn't keep an old page.
  app.get('/', (_, reply) =>
    sendPage(
      reply.header('Cache-Control', 'no-store'),
      'Samples',
      html`<p>
          In the preview, the camera's button "Samples" holds these before it. A phone can scan them off this page, and
          a serial can be typed.
        </p>
        <p>
          <a href="/#activate/selectSimType">/#activate/selectSimType</a> leads to the scan of a SIM card. Dina
          (dina@example.com) needs no identity check; Ben (ben@example.com) does.
        </p>
        ${cameraSamples(world).map(article)}`,
    ),
  );

  app.get('/list', (_, reply) => reply.header('Cache-Control', 'no-store').send(cameraSamples(world)));

  // The pattern belongs to the route: a serial that isn't exactly 18 digits matches nothing here
  // and never reaches the renderer.
  app.get<{ Params: { serial: string } }>('/sim/:serial(^\\d{18}$)', async ({ params: { serial } }, reply) => {
    // Drawn anew for each request that arrives. Only the header below spares work, as the browser
    // may reuse the picture for 3600 seconds.
    const picture = await render(await simCardPicture(serial, serial.startsWith('8960')));
    return reply.type('image/png').header('Cache-Control', 'max-age=3600').send(picture);
  });
}
