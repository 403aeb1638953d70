/*
 * Brings the app to the screens of loyalty cards, points and invitations. Small functions each
 * take their settings first and give back a step for the stage, and after strings them together. A
 * claim goes from the rewards page to a card, then to an offer, and then to a question that can be
 * confirmed. Steps that delay or fail a request stand before the one that opens the page, or they
 * would come too late.
 */
import { holdBack, signIn } from '../../support';
import type { SampleCustomer } from '../../support/customers';
import {
  askFor,
  cardButton,
  giveStamps,
  openInvitation,
  openRewards,
  startClaim,
  type Card,
} from '../../support/rewards';
import { confirmDialog, offer } from '../../support/topUps';
import { after } from '../after';
import type { SheetScreens, Stage } from '../types';

const TRY_AGAIN = /Try again|Cuba lagi/i;
const BACK_HOME = /Back to Home|Kembali ke Utama/;

const rewardsOf =
  (customer: SampleCustomer) =>
  ({ page }: Stage) =>
    openRewards(page, customer);
const opening =
  (route: string) =>
  ({ page }: Stage) =>
    signIn(page, 'aina', `/#connected/${route}`);
const invitation =
  (code: string) =>
  ({ page }: Stage) =>
    openInvitation(page, code);
const claiming =
  (card: Card, line?: RegExp) =>
  ({ page }: Stage) =>
    startClaim(page, card, line);
/**
 * Clicks the offer and no more, which suits offers that are ruled out; askingFor is used where a
 * question should follow.
 */
const choosing =
  (name: RegExp) =>
  ({ page }: Stage) =>
    offer(page, name).click();
const askingFor =
  (name: RegExp) =>
  ({ page }: Stage) =>
    askFor(page, name);
const confirming = ({ page }: Stage) => confirmDialog(page);
/**
 * Hidden elements can hold the same text, such as a page kept behind the current one, so these are
 * filtered out before the first match is taken.
 */
const showing =
  (text: RegExp) =>
  ({ page }: Stage) =>
    page.getByText(text).filter({ visible: true }).first().waitFor();
/**
 * Fails up to nine requests to the path, so that repeated tries by the app do not get a good
 * answer and hide the error.
 */
const failing =
  (path: string) =>
  ({ control }: Stage) =>
    control.answer({ path, status: 500, times: 9 });
/**
 * Holds back matching requests, so the page stays in its loading state while showing waits for
 * text that needs no answer.
 */
const awaiting =
  (address: RegExp) =>
  ({ page }: Stage) =>
    holdBack(page, address);

/**
 * Ends with the question unanswered. The failed and pending entries then set the order's outcome
 * and only afterwards confirm, which keeps the outcome for that very order.
 */
const toAddOnQuestion = [rewardsOf('imran'), claiming('addOns'), askingFor(/Facebook/)];
/**
 * Stamps are given before the rewards page opens, so that the balances it reads already include
 * them.
 */
const toPasses = [({ control }: Stage) => giveStamps(control, 'aina', 'RLH', 'RLH2'), rewardsOf('aina')];

/**
 * Patterns cover both languages where needed: /Zone?\sB/ matches 'Zon B' and 'Zone B', also when
 * the space is a non-breaking one.
 */
export const screens: SheetScreens = {
  cards: { whole: true, ...after(rewardsOf('imran'), showing(/3 \/ 10/)) },
  cardsLoading: after(awaiting(/loyaltyBalances/), rewardsOf('imran'), showing(/Zone?\sB/)),
  cardsUnread: after(failing('/loyaltyBalances'), rewardsOf('imran'), showing(TRY_AGAIN)),
  lines: after(rewardsOf('imran'), ({ page }) => cardButton(page, 'addOns').click(), showing(/Old phone/)),
  birthday: after(rewardsOf('imran'), claiming('birthday'), showing(/Happy birthday!|Selamat hari jadi!/)),
  addOns: after(rewardsOf('imran'), claiming('addOns'), showing(/Facebook/)),
  addOnRuledOut: after(rewardsOf('imran'), claiming('addOns', /Bonus only/), choosing(/Mobile Legends/)),
  addOnQuestion: after(...toAddOnQuestion),
  passRuledOut: after(...toPasses, claiming('zoneA'), choosing(/Zone? A/), showing(/unused|belum digunakan/)),
  passQuestion: after(...toPasses, claiming('zoneB'), askingFor(/Zone? B/)),
  failed: after(
    ...toAddOnQuestion,
    ({ control }) => control.nextOrder({ state: 'FAILED' }),
    confirming,
    showing(BACK_HOME),
  ),
  pending: after(
    ...toAddOnQuestion,
    ({ control }) => control.nextOrder({ state: 'IN_PROGRESS' }),
    confirming,
    showing(BACK_HOME),
  ),
  points: after(opening('points'), showing(/1,200/)),
  loyaltyPoints: after(opening('loyaltyPoints'), showing(/Learn More|Ketahui Lanjut/)),
  invite: after(opening('inviteFriend'), showing(/AINAX1001/)),
  inviteLoading: after(
    awaiting(/productOffering/i),
    opening('inviteFriend'),
    showing(/Invite a Friend|Jemput Rakan, Raih/),
  ),
  landingChecking: after(awaiting(/productOrder/i), invitation('AINAX1001'), showing(/^OK$/)),
  landingValid: after(invitation('AINAX1001'), showing(/7\sGB/)),
  landingInvalid: after(invitation('ENDED1001'), showing(/new link|pautan baharu/)),
  landingUnchecked: after(failing('/productOrder'), invitation('AINAX1001'), showing(TRY_AGAIN)),
};
