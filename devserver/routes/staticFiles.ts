/*
 * Serves labels, postcodes and ready-made plans as JSON straight from the data modules.
 */
import type { FastifyInstance } from 'fastify';

import { labelsIn, languages } from '../data/labels';
import { postcodes } from '../data/postcodes';
import { readyMadePlans } from '../data/readyMadePlans';
import type { World } from '../world';

export function staticRoutes(app: FastifyInstance, world: World) {
  // "devWeb" asks for the label files without "/static".
  for (const folder of ['/static/label', '/label']) {
    for (const language of languages) {
      // Reads `world.origin` inside the handler, at each request: `startPlatform` hands the world
      // its URL only after these routes are registered.
      app.get(`${folder}/label_${language}.json`, () => labelsIn(language, world.origin));
      app.get(`${folder}/pelvar_label_${language}.json`, () => ({}));
    }
  }
  app.get('/static/configuration/statePostcodes.json', () => postcodes);
  app.get('/static/plan/plan_en.json', () => readyMadePlans);
}
