import { find, registerCustomProtocol } from 'linkifyjs';

/** The schemes that open this app, as its native configuration lists them. */
for (const scheme of ['velmora', 'pelvar', 'zorbik']) registerCustomProtocol(scheme);

export interface TextRun {
  readonly text: string;
  /** What the run leads to. It has a scheme also where the text has none. */
  readonly address?: string;
}

/** A text as the runs that are links, and those between them. */
export function splitLinks(text: string): TextRun[] {
  const runs: TextRun[] = [];
  let done = 0;
  for (const { start, end, value, href } of find(text, { defaultProtocol: 'https' })) {
    runs.push({ text: text.slice(done, start) }, { text: value, address: href });
    done = end;
  }
  return [...runs, { text: text.slice(done) }].filter(run => run.text);
}
