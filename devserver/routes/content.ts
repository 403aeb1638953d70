import type { FastifyInstance } from 'fastify';

import { languages } from '../data/labels';
import { storiesIn } from '../data/stories';
import type { World } from '../world';

export function contentRoutes(app: FastifyInstance, world: World) {
  for (const language of languages) {
    app.get(`/whatsnew_${language}`, () => storiesIn(language, world.origin));
    app.get(`/deals_${language}`, () => storiesIn(language, world.origin).filter(({ url }) => url));
  }
}
