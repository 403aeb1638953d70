/*
 * Builds whole pages from templates. Plain strings are escaped on the way in, while a `Markup`
 * goes in unchanged, so templates can be nested without being escaped twice. `sendPage` puts a
 * title and a finished body into the common frame and sends its source.
 */
import type { FastifyReply } from 'fastify';

/** Markup that is safe to send. Only `html` makes it. */
class Markup {
  constructor(readonly source: string) {}
}

export type { Markup };

type Content = string | Markup | Markup[];

/**
 * Quotes are replaced too, because texts may stand in attributes, as the title does in
 * `aria-label`. Each sign becomes its character code, so & turns into &#38;. The items of an array
 * are joined with nothing between them.
 */
const escape = (content: Content): string => {
  if (typeof content === 'string') return content.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);
  return Array.isArray(content) ? content.map(escape).join('') : content.source;
};

/** Builds markup from a template, and escapes the texts in it. */
export const html = (parts: TemplateStringsArray, ...contents: Content[]) =>
  new Markup(String.raw({ raw: parts }, ...contents.map(escape)));

const style = new Markup(`<style>
  :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
  body { max-width: 36rem; margin: 0 auto; padding: 1.5rem; overflow-wrap: anywhere }
  h1 { font-size: 1.5rem; line-height: 1.25 }
  a { color: light-dark(#0064dc, #7ed3f1) }
  article { margin: 1rem 0; padding: 0.25rem 1rem; border: 1px solid #8885; border-radius: 0.75rem }
  code { font-size: 1.75rem; font-weight: bold; letter-spacing: 0.15em }
  small { opacity: 0.75 }
</style>`);

export function sendPage(reply: FastifyReply, title: string, body: Markup) {
  const page = html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title}</title>
      ${style}
      <main aria-label="${title}">
        <h1>${title}</h1>
        ${body}
      </main>
    </html>`;
  // Without the type, Fastify would send a string as plain text.
  return reply.type('text/html; charset=utf-8').header('X-Frame-Options', 'SAMEORIGIN').send(page.source);
}
