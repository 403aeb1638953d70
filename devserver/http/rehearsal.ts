import type { FastifyReply } from 'fastify';

import { html, sendPage, type Markup } from './html';

const style = html`<style>
  html {
    color-scheme: light;
    background: white;
    color: #243746;
  }
  body {
    padding: 0.5rem 0.5rem 0;
    text-align: center;
  }
  h1 {
    margin: 0;
    font-size: 1rem;
  }
  p {
    margin: 0.25rem 0 1rem;
    font-size: 0.875rem;
  }
  button,
  select {
    display: block;
    width: 100%;
    height: 2.75rem;
    margin-bottom: 0.5rem;
    border: 1px solid #0064dc;
    border-radius: 1.5rem;
    background: white;
    color: #0064dc;
    font: inherit;
    font-size: 0.875rem;
    line-height: 1.2;
    font-weight: 600;
    cursor: pointer;
  }
  button:first-of-type {
    background: #0064dc;
    color: white;
  }
  button:disabled {
    opacity: 0.5;
    cursor: default;
  }
  main {
    display: flow-root;
  }
</style>`;

// On a phone the page runs in a web view, which takes only text as a message.
const script = html`<script>
  const buttons = document.querySelectorAll('button');
  const setBusy = isBusy => buttons.forEach(button => (button.disabled = isBusy));
  async function press({ currentTarget: { value } }) {
    setBusy(true);
    try {
      const answer = await answerOf(value);
      if (window.ReactNativeWebView) ReactNativeWebView.postMessage(JSON.stringify(answer));
      else parent.postMessage(answer, location.origin);
    } catch {
      document.querySelector('[role=status]').textContent = 'No answer came. Try again.';
      setBusy(false);
    }
  }
  buttons.forEach(button => button.addEventListener('click', press));
  addEventListener('keyup', ({ key }) => key === 'Escape' && document.getElementById('cancel').click());
</script>`;

interface Rehearsal {
  invitation: string;
  /**
   * Shown above the buttons. Its script must define `answerOf(value)`, which returns what a button posts to the app, or
   * a promise of it.
   */
  content: Markup;
  /** The label of each button by its value, the main button first. */
  outcomes: Record<string, string>;
  /** What the "Cancel" button posts. Escape and the back key press that button too. */
  cancel: string;
}

/**
 * Sends a page that stands in for a vendor's screen. The app shows it in a frame, and the page posts one answer to the
 * app.
 */
export function sendRehearsal(reply: FastifyReply, { invitation, content, outcomes, cancel }: Rehearsal) {
  const buttons = Object.entries(outcomes).map(([value, label]) => html`<button value="${value}">${label}</button>`);
  const body = html`${style}
    <p role="status">${invitation}</p>
    ${content} ${buttons}
    <button id="cancel" value="${cancel}">Cancel</button>
    ${script}`;
  return sendPage(reply, 'This is a rehearsal', body);
}
