// These requests don't use the platform client: the help desk must not get the customer's token, and its refusal of a
// request must not sign the customer out.
import { AppConfig } from '@/config';
import { orElse } from '@/device/outcomes';
import type { PhotoFile } from '@/device/phone/photo';
import { abortAfter, NoAnswerInTime, PATIENCE, PATIENCE_WITH_PICTURE } from '@/device/timeLimit';
import { translator } from '@/i18n';
import { hostNameOf, isRefused, OutcomeUnknown } from '@/platform';
import { HandleErrorService, statusOf } from '@/services/errors';
import { isRecord, textOrNone } from '@/services/records';

import { articleLanguageOf, articlesOf, commentsOf, ticketOf, ticketsOf } from './records';

type Addresses = NonNullable<typeof AppConfig.FAQ_URLS>['API'];

export type HelpTopic = keyof Addresses['CATEGORY_IDS'];

interface NewComment {
  body: string;
  photo?: PhotoFile | null;
}

interface SentComment {
  body: string;
  /** The token of the uploaded photo. */
  uploads?: string;
}

const base64Of = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

const keepsSecrets = (address: string) => /^(https:\/\/|http:\/\/localhost(:\d+)?\/)/i.test(address);

const isOnHelpDesk = (address: string) =>
  !!AppConfig.FAQ_URLS && hostNameOf(address) === hostNameOf(AppConfig.FAQ_URLS.API.REQUESTS);

function listIn(answer: Record<string, unknown>, name: string) {
  if (!Array.isArray(answer[name])) throw new Error(`The help desk answered without "${name}"`);
  return answer[name];
}

const isUnanswered = (error: unknown) => error instanceof NoAnswerInTime || HandleErrorService.isNoNetworkError(error);

const isTooLarge = (error: unknown) => statusOf(error) === 413;

/** Thrown where the help desk doesn't serve the app. Its message is the key of the text that the customer sees. */
export class HelpDeskClosed extends Error {
  constructor(
    readonly status = 401,
    /** Null if waiting doesn't help. */
    readonly seconds: number | null = null,
  ) {
    super('helpDeskClosed');
  }
}

/** Seconds to wait after too many requests if the help desk doesn't say how long. It counts them by the minute. */
const USUAL_PAUSE = 60;

function failureOf(response: Response) {
  const { status, headers } = response;
  // The token no longer works, or the help desk hasn't verified the customer's address.
  if (status === 401 || status === 403) return new HelpDeskClosed(status);
  if (status === 429) return new HelpDeskClosed(status, Number(headers.get('Retry-After')) || USUAL_PAUSE);
  return response;
}

/** Milliseconds that the help desk needs before it lists a new ticket or reply. */
export const LISTING_DELAY = 400;

/** The help desk lists at most 100 entries, so ask for the newest. */
const NEWEST_FIRST = '?sort_by=created_at&sort_order=desc';

/**
 * Sends a ticket or a reply. If no answer comes, the help desk's list decides: a copy that wasn't there before means
 * that it has arrived. If the list can't be read, the outcome is unknown.
 */
async function unlessArrived(send: () => Promise<void>, findCopies: () => Promise<readonly { id?: number }[]>) {
  let before: readonly { id?: number }[] | undefined;
  try {
    before = await findCopies();
  } catch (error) {
    // The help desk doesn't answer or refuses the app, so send nothing. Then it is certain that nothing has arrived.
    if (isUnanswered(error) || error instanceof HelpDeskClosed) throw error;
  }
  try {
    await send();
  } catch (error) {
    if (isRefused(error)) throw error;
    await new Promise(resolve => setTimeout(resolve, LISTING_DELAY));
    const after = await orElse(undefined, findCopies);
    if (!before || !after) throw new OutcomeUnknown('ticketUnknown');
    const known = new Set(before.map(({ id }) => id));
    if (after.every(({ id }) => known.has(id))) throw error;
  }
}

/**
 * Returns the help desk's functions for the customer with this e-mail address. Undefined without an address or the
 * desk's token, or if the connection wouldn't be encrypted.
 */
export function helpDeskFor(email: string | null | undefined) {
  const token = AppConfig.ZENDESK_API_TOKEN;
  const addresses = AppConfig.FAQ_URLS?.API;
  if (!token || !email || !addresses || !keepsSecrets(addresses.REQUESTS)) return undefined;
  const credential = `Basic ${base64Of(`${email}/token:${token}`)}`;
  const language = () => articleLanguageOf(translator.locale);

  const ask = (url: string, request?: { method: string; type: string; body: string | ArrayBuffer }) =>
    abortAfter(typeof request?.body === 'object' ? PATIENCE_WITH_PICTURE : PATIENCE, async signal => {
      const response = await fetch(url, {
        method: request?.method,
        body: request?.body,
        credentials: 'omit',
        headers: {
          Authorization: credential,
          ...(request && { 'Content-Type': request.type }),
        },
        signal,
      });
      if (!response.ok) throw failureOf(response);
      const answer: unknown = await response.json();
      return isRecord(answer) ? answer : {};
    });

  const upload = async (photo: PhotoFile, namePrefix: string) => {
    const name = encodeURIComponent(`${namePrefix}issue_photo.${photo.mime.split('/')[1] ?? ''}`);
    const answer = await ask(`${addresses.UPLOADS}?filename=${name}`, {
      method: 'POST',
      type: 'application/binary',
      body: await (await fetch(photo.path)).arrayBuffer(),
    });
    if (!isRecord(answer.upload)) throw new Error('The help desk did not take the photo');
    return textOrNone(answer.upload.token) || undefined;
  };

  /**
   * Uploads the photo of a comment. If that fails, `goesWithout` decides whether the text is sent without it. A photo
   * that gets no token is left out.
   */
  async function commentOf(
    { body, photo }: NewComment,
    namePrefix: string,
    goesWithout: (error: unknown) => boolean,
  ): Promise<SentComment> {
    if (!photo) return { body };
    try {
      return { body, uploads: await upload(photo, namePrefix) };
    } catch (error) {
      if (!goesWithout(error)) throw error;
      return { body };
    }
  }

  async function send(method: 'POST' | 'PUT', url: string, request: object) {
    const answer = await ask(url, { method, type: 'application/json', body: JSON.stringify({ request }) });
    if (!ticketOf(answer.request)) throw new Error('The help desk answered without the ticket');
  }

  const newestOf = async (url: string, name: string) => listIn(await ask(url + NEWEST_FIRST), name).reverse();

  /** Returns the newest tickets, oldest first, as `comments` does with those of a ticket. */
  const tickets = async () => ticketsOf(await newestOf(addresses.REQUESTS, 'requests'));

  const comments = async (id: number) =>
    commentsOf(await newestOf(addresses.REQUEST_COMMENTS.replace('{id}', String(id)), 'comments'));

  return {
    tickets,
    comments,

    /** Returns what a request for this attachment must send. Other hosts must not get the credential. */
    credentialFor: (url: string) => (keepsSecrets(url) && isOnHelpDesk(url) ? credential : undefined),

    async raiseTicket(subject: string, newComment: NewComment) {
      // After a failed upload the ticket isn't sent, and the customer can try again. A photo that is too large would
      // fail each time, so the ticket goes without it.
      const comment = await commentOf(newComment, 'issue_photo_', isTooLarge);
      await unlessArrived(
        () => send('POST', addresses.REQUESTS, { subject, comment }),
        async () => (await tickets()).filter(ticket => ticket.subject === subject),
      );
      return comment;
    },

    async reply(id: number, newComment: NewComment) {
      // A reply is sent without its photo, which the customer can send later.
      const comment = await commentOf(newComment, '', error => !isUnanswered(error));
      await unlessArrived(
        () => send('PUT', addresses.REQUEST_DETAIL.replace('{id}', String(id)), { comment }),
        async () => (await comments(id)).filter(({ body }) => body.trim() === comment.body.trim()),
      );
      return comment;
    },

    async latestArticles() {
      const url = `${addresses.ARTICLES.replace('{lang}', language())}?page=1&per_page=30&sort_by=updated_at&sort_order=desc`;
      return articlesOf(listIn(await ask(url), 'articles'));
    },

    async search(query: string) {
      const url = `${addresses.ARTICLES_SEARCH}?query=${encodeURIComponent(query)}&locale=${language()}`;
      return articlesOf(listIn(await ask(url), 'results'));
    },

    async articlesOn(topic: HelpTopic) {
      const category = String(addresses.CATEGORY_IDS[topic]);
      const url = addresses.CATEGORY_ARTICLES.replace('{lang}', language()).replace('{categoryId}', category);
      return articlesOf(listIn(await ask(url), 'articles'));
    },
  };
}

export type HelpDesk = NonNullable<ReturnType<typeof helpDeskFor>>;
