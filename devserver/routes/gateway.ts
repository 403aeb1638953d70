import type { FastifyInstance } from 'fastify';

import { html } from '../http/html';
import { sendRehearsal } from '../http/rehearsal';
import { oneOf, queryParameter, readBody, text } from '../input';
import { gatewayResult, resultOfNewerSdk } from '../orders/gateway';
import type { World } from '../world';

const eWallets = new Map([
  ['TNG-EWALLET', "Touch 'n Go eWallet"],
  ['GrabPay', 'GrabPay'],
  ['BOOST', 'Boost'],
  ['alipay', 'Alipay'],
]);

const banks = new Map([
  ['fpx', 'Bank Contoh'],
  ['maybank2u', 'Bank Teladan'],
  ['cimb', 'Bank Sampel'],
]);

const statusCodes = { paid: '00', pending: '22', failed: '11' };

function endOf(outcome: keyof typeof statusCodes | 'cancelled', channel: string) {
  if (outcome !== 'cancelled') return { statusCode: statusCodes[outcome] };
  // An e-wallet reports a cancelled payment as a pending one, with its own message type.
  return eWallets.has(channel)
    ? { statusCode: '22', msgType: 'C6' }
    : { statusCode: '11', error: 'The payment was cancelled.' };
}

const bankChoice = html`<select name="channel" aria-label="Bank">
  ${[...banks].map(([code, name]) => html`<option value="${code}">${name}</option>`)}
</select>`;

const givenChannel = (channel: string) =>
  html`<span>${eWallets.get(channel) ?? banks.get(channel) ?? channel}</span>
    <input type="hidden" name="channel" value="${channel}" />`;

const bill = (orderId: string, amount: string, channel?: string) =>
  html`<style>
      form {
        margin-bottom: 1rem;
        padding: 0.75rem;
        border-radius: 0.75rem;
        background: #eef5fc;
      }
      strong {
        display: block;
        font-size: 1.75rem;
        line-height: 1.25;
      }
      select {
        margin: 0.5rem 0 0;
        padding: 0 0.75rem;
        border-radius: 0.5rem;
      }
    </style>
    <form>
      <strong>RM ${amount}</strong>
      ${channel ? givenChannel(channel) : bankChoice}
      <input type="hidden" name="orderId" value="${orderId}" />
      <input type="hidden" name="amount" value="${amount}" />
    </form>
    <script>
      async function answerOf(outcome) {
        const body = JSON.stringify({ ...Object.fromEntries(new FormData(document.forms[0])), outcome });
        const headers = { 'Content-Type': 'application/json' };
        const response = await fetch('/gateway/result', { method: 'POST', headers, body });
        if (!response.ok) throw new Error(response.statusText);
        return response.json();
      }
    </script>`;

export function gatewayRoutes(app: FastifyInstance, world: World) {
  app.get('/', (request, reply) => {
    const [order = '', amount = '', channel] = ['order', 'amount', 'channel'].map(name =>
      queryParameter(request, name),
    );
    const invitation = 'No money moves. Choose how the payment ends.';
    const outcomes = {
      paid: 'Pay',
      pending: 'Pay, not confirmed yet',
      newerSdk: 'Pay, with a newer SDK',
      failed: 'Fail',
    };
    return sendRehearsal(reply, { invitation, outcomes, cancel: 'cancelled', content: bill(order, amount, channel) });
  });

  app.post('/result', request => {
    const { outcome, ...payment } = readBody(request, {
      orderId: text,
      amount: text,
      channel: text,
      outcome: oneOf('paid', 'pending', 'newerSdk', 'failed', 'cancelled'),
    });
    if (outcome === 'newerSdk') return resultOfNewerSdk(world, payment);
    return gatewayResult(world, { ...payment, ...endOf(outcome, payment.channel) });
  });
}
