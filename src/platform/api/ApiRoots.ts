import { unreadableAnswer, type Fetch, type PlatformConfig, type RequestContext } from '../transport';
import type { Method } from '../transport/types';

/** Gives an answer its type, without checking the fields. Returns null unless the answer is an object. */
export const asRecord = async <Item extends object>(answer: Promise<unknown>) => {
  const body = await answer;
  return typeof body === 'object' && !Array.isArray(body) ? (body as Item | null) : null;
};

/** Gives a list its type. Throws for any other answer, such as the sign-in page of a hotel's network. */
export const asList = async <Item>(answer: Promise<unknown>): Promise<readonly Item[]> => {
  const body = await answer;
  if (!Array.isArray(body)) throw unreadableAnswer();
  return body;
};

/** The platform's root addresses, with one function for each HTTP method that a root supports. */
export class ApiRoots {
  constructor(
    readonly config: () => PlatformConfig,
    readonly fetch: Fetch,
  ) {}

  getBaseUrl() {
    return this.config().baseUrl;
  }

  getAdaptorUrl() {
    return this.config().adaptorUrl;
  }

  getRootPublicUrl() {
    return `${this.getBaseUrl()}/v1`;
  }

  getRootPrivateUrl() {
    return `${this.getBaseUrl()}/private/v1`;
  }

  getRootAdaptorUrl() {
    return `${this.getAdaptorUrl()}/v1`;
  }

  actionToApi(method: Method, url: string, body: unknown, context?: RequestContext) {
    return this.fetch(url, { body, context, method });
  }

  fetchFromApi(url: string, context?: RequestContext) {
    return this.fetch(url, { context, method: 'GET' });
  }

  fetchFromPublicApi(path: string, context?: RequestContext) {
    return this.fetchFromApi(this.getRootPublicUrl() + path, context);
  }

  fetchFromPrivateApi(path: string, context?: RequestContext) {
    return this.fetchFromApi(this.getRootPrivateUrl() + path, context);
  }

  fetchFromAdaptorApi(path: string, context?: RequestContext) {
    return this.fetchFromApi(this.getRootAdaptorUrl() + path, context);
  }

  postToPublicApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('POST', this.getRootPublicUrl() + path, body, context);
  }

  postToPrivateApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('POST', this.getRootPrivateUrl() + path, body, context);
  }

  postToAdaptorApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('POST', this.getRootAdaptorUrl() + path, body, context);
  }

  putToPublicApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('PUT', this.getRootPublicUrl() + path, body, context);
  }

  putToPrivateApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('PUT', this.getRootPrivateUrl() + path, body, context);
  }

  putToAdaptorApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('PUT', this.getRootAdaptorUrl() + path, body, context);
  }

  patchToPrivateApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('PATCH', this.getRootPrivateUrl() + path, body, context);
  }

  patchToAdaptorApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('PATCH', this.getRootAdaptorUrl() + path, body, context);
  }

  deleteToPrivateApi(path: string, body: unknown, context?: RequestContext) {
    return this.actionToApi('DELETE', this.getRootPrivateUrl() + path, body, context);
  }
}
