import { find, registerCustomProtocol } from 'linkifyjs';

/** The schemes that open this app, as its native configuration lists them. */
for (const scheme of ['velmora', 'pelvar', 'zorbik']) registerCustomProtocol(scheme);

export interface TextRun {
  readonly text: string;
  /** Set if this part is a link. It has a scheme even where the text has none. */
  readonly address?: string;
}

/** Splits a text into its links and the plain parts between them. */
export function splitLinks(text: string): TextRun[] {
  const runs: TextRun[] = [];
  let done = 0;
  for (const { start, end, value, href } of find(text, { defaultProtocol: 'https' })) {
    runs.push({ text: text.slice(done, start) }, { text: value, address: href });
    done = end;
  }
  return [...runs, { text: text.slice(done) }].filter(run => run.text);
}
