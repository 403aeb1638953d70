// The help desk's own API. It checks its own Basic credential, not the platform's token.
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { articlesIn } from '../data/articles';
import { deskTime, REQUESTER, SAMPLE_UPLOAD, ticketsOf, type Ticket } from '../data/tickets';
import { readPicture, sendPicture, type Picture } from '../http/pictureTypes';
import { found, HttpError, oneOf, optional, pathParameter, queryParameter, readBody, shape, text } from '../input';
import { parcel } from '../pictures/content';
import { randomText, sameAddress, type World } from '../world';
import { verifiedAddresses } from './helpDesk';
import { render } from './pictures';

const SIZE_LIMIT = 20 * 1024 * 1024;
const LONGEST_LIST = 100;

const uploads = () => new Map<string, Picture>();

/**
 * Returns the caller's e-mail address, which must be a verified one. The token must be the preview's, or the one with
 * which a "dev" phone app was built.
 */
function callerOf(world: World, { headers }: FastifyRequest) {
  const credential = /^Basic (.+)/.exec(headers.authorization ?? '')?.[1] ?? '';
  const [email = '', token] = Buffer.from(credential, 'base64').toString().split('/token:');
  const known = ['local-help-desk', process.env.EXPO_PUBLIC_ZENDESK_API_TOKEN];
  if (!token || !known.includes(token)) throw new HttpError(401, 'Wrong credential');
  if (!world.own(verifiedAddresses).has(email.toLowerCase())) throw new HttpError(403, 'Not a verified user');
  return email;
}

const readComment = shape({ body: text, uploads: optional(text) });
const readLanguage = oneOf('en-us', 'ms');

const summaryOf = ({ email, comments, ...summary }: Ticket) => summary;

/** Cuts a list as the help desk does. The entries must come oldest first. */
const firstPageOf = <Entry>(request: FastifyRequest, entries: readonly Entry[]) =>
  (queryParameter(request, 'sort_order') === 'desc' ? [...entries].reverse() : entries).slice(0, LONGEST_LIST);

function ticketRoutes(app: FastifyInstance, world: World) {
  const ownTickets = (request: FastifyRequest) =>
    ticketsOf(world).filter(({ email }) => sameAddress(email, callerOf(world, request)));

  const namedTicket = (request: FastifyRequest) =>
    found(
      ownTickets(request).find(({ id }) => String(id) === pathParameter(request, 'id')),
      'ticket',
    );

  function addComment(ticket: Ticket, comment: ReturnType<typeof readComment>) {
    if (comment.uploads !== undefined) found(world.own(uploads).get(comment.uploads), 'upload');
    ticket.updated_at = deskTime(Date.now());
    ticket.comments.push({ ...comment, author_id: ticket.requester_id, created_at: ticket.updated_at });
  }

  app.get('/requests.json', request => ({ requests: firstPageOf(request, ownTickets(request)).map(summaryOf) }));

  app.post('/requests.json', (request, reply) => {
    const { subject, comment } = readBody(request, { request: shape({ subject: text, comment: readComment }) }).request;
    const ticket: Ticket = {
      id: Math.max(...ticketsOf(world).map(({ id }) => id)) + 1,
      email: callerOf(world, request),
      subject,
      status: 'new',
      via: { channel: 'api' },
      updated_at: '',
      requester_id: REQUESTER,
      comments: [],
    };
    addComment(ticket, comment);
    ticketsOf(world).push(ticket);
    return reply.code(201).send({ request: summaryOf(ticket) });
  });

  app.put('/requests/:id.json', request => {
    const ticket = namedTicket(request);
    if (ticket.status === 'closed') throw new HttpError(422, 'A closed ticket takes no comment');
    addComment(ticket, readBody(request, { request: shape({ comment: readComment }) }).request.comment);
    if (ticket.status === 'pending' || ticket.status === 'solved') ticket.status = 'open';
    return { request: summaryOf(ticket) };
  });

  app.get('/requests/:id/comments.json', request => {
    const { id, comments } = namedTicket(request);
    return {
      comments: firstPageOf(request, [...comments.entries()]).map(([position, { uploads: token, ...comment }]) => ({
        ...comment,
        id: id * 10_000 + position,
        request_id: id,
        attachments: token ? [{ content_url: `${world.origin}/helpdesk/attachments/${token}` }] : [],
      })),
    };
  });

  app.addContentTypeParser('application/binary', { parseAs: 'buffer' }, (_, bytes, done) => done(null, bytes));
  app.post('/uploads.json', { bodyLimit: SIZE_LIMIT }, (request, reply) => {
    text(queryParameter(request, 'filename'), 'filename');
    const token = randomText();
    world.own(uploads).set(token, readPicture(request.body));
    return reply.code(201).send({ upload: { token } });
  });
}

function articleRoutes(app: FastifyInstance, world: World) {
  const articlesOf = (language: unknown) => articlesIn(readLanguage(language, 'language'), world.origin);

  app.get('/help_center/:language/articles.json', request => ({
    articles: articlesOf(pathParameter(request, 'language')),
  }));

  app.get('/help_center/:language/categories/:id/articles.json', request => ({
    articles: articlesOf(pathParameter(request, 'language')).filter(
      ({ category }) => String(category) === pathParameter(request, 'id'),
    ),
  }));

  app.get('/help_center/articles/search.json', request => {
    const words = (queryParameter(request, 'query') ?? '').toLowerCase().split(/\s+/);
    return {
      results: articlesOf(queryParameter(request, 'locale')).filter(({ title, body }) => {
        const wording = `${title} ${body.replace(/<script.*<\/script>|<[^>]*>/g, ' ')}`.toLowerCase();
        return words.every(word => wording.includes(word));
      }),
    };
  });
}

export function helpDeskApiRoutes(app: FastifyInstance, world: World) {
  app.addHook('onRequest', async request => void callerOf(world, request));
  ticketRoutes(app, world);
  articleRoutes(app, world);
}

const signedAddresses = () => new Map<string, string>();

/** A picture's own address wants the credential, and leads to one that holds a signature and wants none. */
export function attachmentRoutes(app: FastifyInstance, world: World) {
  app.get('/:token', (request, reply) => {
    callerOf(world, request);
    const signature = randomText();
    world.own(signedAddresses).set(signature, pathParameter(request, 'token'));
    return reply.redirect(`${world.origin}/helpdesk/attachments/signed/${signature}`);
  });

  app.get('/signed/:signature', async (request, reply) => {
    const token = found(world.own(signedAddresses).get(pathParameter(request, 'signature')), 'signature');
    if (token === SAMPLE_UPLOAD) return sendPicture(reply, { type: 'image/png', bytes: await render(parcel) });
    return sendPicture(reply, found(world.own(uploads).get(token), 'attachment'));
  });
}
