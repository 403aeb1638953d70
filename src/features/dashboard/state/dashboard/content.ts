import { isWebAddress } from '@/device/webAddress';
import { isRecord, numberOrNone, textOrNone } from '@/services/records';

/** A piece of news or a deal, with the field names of the document store. */
export interface ContentItem {
  readonly id: string;
  readonly order?: number;
  readonly img_url?: string;
  readonly title: string;
  /** The body. "{{NEW_LINE}}" separates its paragraphs. */
  readonly sub: string;
  readonly url?: string;
  /** The label of the button that opens `url`. */
  readonly button?: string;
}

const webAddressOrNone = (value: unknown) => (typeof value === 'string' && isWebAddress(value) ? value : undefined);

/** Reads a document from the store or from a link. Keeps only web addresses. */
export function contentItemOf(data: unknown): ContentItem | undefined {
  if (!isRecord(data)) return undefined;
  return {
    id: textOrNone(data.id) ?? '',
    order: numberOrNone(data.order),
    img_url: webAddressOrNone(data.img_url),
    title: textOrNone(data.title) ?? '',
    sub: textOrNone(data.sub) ?? '',
    url: webAddressOrNone(data.url),
    button: textOrNone(data.button),
  };
}
