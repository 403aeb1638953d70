import type { FastifyInstance } from 'fastify';

import { CONTROL_ROOT, PRIVATE_ROOT, PUBLIC_ROOT, UI_ROOT } from '../http/paths';
import type { World } from '../world';
import { captchaRoutes } from './captcha';
import { cardFormRoutes } from './cardForm';
import { contentRoutes } from './content';
import { controlRoutes } from './control';
import { gatewayRoutes } from './gateway';
import { helpDeskRoutes } from './helpDesk';
import { attachmentRoutes, helpDeskApiRoutes } from './helpDeskApi';
import { inboxRoutes } from './inbox';
import { loginRoutes } from './login';
import { mailRoutes } from './mail';
import { mapRoutes } from './maps';
import { marketingRoutes } from './marketing';
import { publicOrderRoutes } from './orders';
import { pageRoutes } from './pages';
import { photoRoutes } from './photos';
import { pictureRoutes } from './pictures';
import { privateRoutes } from './private';
import { publicRoutes } from './public';
import { sampleRoutes } from './samples';
import { staticRoutes } from './staticFiles';
import { uiRoutes } from './ui';
import { versionRoutes } from './version';

/** A service is one file and one line in this list. It keeps its state with `world.own`. */
export const services: [prefix: string, routes: (app: FastifyInstance, world: World) => void][] = [
  [PUBLIC_ROOT, publicRoutes],
  [PUBLIC_ROOT, publicOrderRoutes],
  [`${PUBLIC_ROOT}/login`, loginRoutes],
  [PRIVATE_ROOT, privateRoutes],
  [UI_ROOT, uiRoutes],
  [CONTROL_ROOT, controlRoutes],
  ['', versionRoutes],
  ['', staticRoutes],
  ['', helpDeskRoutes],
  ['/helpdesk/api/v2', helpDeskApiRoutes],
  ['/helpdesk/attachments', attachmentRoutes],
  ['/inbox', inboxRoutes],
  ['/captcha', captchaRoutes],
  ['/card-form', cardFormRoutes],
  ['/gateway', gatewayRoutes],
  ['/static/img', pictureRoutes],
  ['/content', contentRoutes],
  ['/files', photoRoutes],
  ['/maps', mapRoutes],
  ['/marketing', marketingRoutes],
  ['/pages', pageRoutes],
  ['/mail', mailRoutes],
  ['/samples', sampleRoutes],
];
