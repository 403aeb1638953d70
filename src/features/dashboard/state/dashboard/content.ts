/** A piece of news or a deal, with the field names of the document store. */
export interface ContentItem {
  readonly id: string;
  readonly order?: number;
  readonly img_url?: string;
  readonly title: string;
  /** The body; "{{NEW_LINE}}" parts its paragraphs. */
  readonly sub: string;
  readonly url?: string;
  /** The label of the button that opens `url`. */
  readonly button?: string;
}
