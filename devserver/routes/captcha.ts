import type { FastifyInstance } from 'fastify';

import { html, sendPage } from '../http/html';

const outcomes = {
  'sample-token': 'I am not a robot',
  expired: 'The check expires',
  error: 'The check fails',
  cancel: 'Cancel',
};

/** Stands in a frame of the phone preview, and answers it once. */
export function captchaRoutes(app: FastifyInstance) {
  const buttons = Object.entries(outcomes).map(([answer, label]) => html`<button value="${answer}">${label}</button>`);
  const body = html`
    <style>
      html {
        color-scheme: light;
        color: #243746;
      }
      body {
        padding: 0.25rem;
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
      button {
        width: 100%;
        height: 2.75rem;
        margin-bottom: 0.5rem;
        border: 1px solid #0064dc;
        border-radius: 1.5rem;
        background: white;
        color: #0064dc;
        font: inherit;
        font-weight: 600;
        cursor: pointer;
      }
      button:first-of-type {
        background: #0064dc;
        color: white;
      }
    </style>
    <p>Choose how the check ends.</p>
    ${buttons}
    <script>
      const buttons = document.querySelectorAll('button');
      function answer(event) {
        buttons.forEach(button => (button.disabled = true));
        parent.postMessage(event.currentTarget.value, location.origin);
      }
      buttons.forEach(button => button.addEventListener('click', answer));
    </script>
  `;
  app.get('/', (_, reply) => sendPage(reply, 'This is a rehearsal', body));
}
