import type { Page } from '@playwright/test';

import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';
import { nextButton } from './registration';
import { openApp, signIn } from './session';
import { offer } from './topUps';

// The contact sheets use these helpers in English and Malay.

const CARDS = { addOns: /Add-On|Tambahan/, zoneA: /Zone?\sA/, zoneB: /Zone?\sB/, birthday: /Birthday|Hari Jadi/ };

export type Card = keyof typeof CARDS;

export const stampCard = (page: Page, card: Card) => page.getByRole('listitem').filter({ hasText: CARDS[card] });

export const cardButton = (page: Page, card: Card) => stampCard(page, card).getByRole('button');

/** The button at the foot of the list of rewards. */
export const claimButton = (page: Page) => page.getByRole('button', { name: /^(Claim Reward|Tebus Ganjaran)$/ });

export const openRewards = (page: Page, customer: SampleCustomer) => signIn(page, customer, '/#connected/rewards');

/** Gives the customer ten stamps on each of these cards, and none on the others. */
export const giveStamps = (control: Control, customer: SampleCustomer, ...kinds: ('ADDON' | 'RLH' | 'RLH2')[]) =>
  control.changeCustomer(credentialsOf(customer).email, {
    loyaltyBalances: kinds.map(kind => ({ unit: `${kind}_STAMPS_LOYALTY`, balance: 10 })),
  });

/** Starts a claim, from the cards to the page after the choice of the line. Without a name, the chosen line stays. */
export async function startClaim(page: Page, card: Card, line?: string | RegExp) {
  await cardButton(page, card).click();
  if (line) await offer(page, line).click();
  await nextButton(page).click();
}

/** Claims a reward, from the list of rewards to the question. */
export async function askFor(page: Page, reward: string | RegExp) {
  await offer(page, reward).click();
  await claimButton(page).click();
  await page.getByRole('dialog').waitFor();
}

export const invitationLink = (code: string) => `/assets/index.html#friendInvitation?code=${code}`;

export const openInvitation = (page: Page, code: string) => openApp(page, invitationLink(code));
