/*
 * Describes one sample customer who covers many cases at once: lines in several states, a planned
 * change of plan, an order, payments, activity and vouchers. The exported object gives the
 * personal data, and its `holds` fills the customer through `sample`, mostly with one helper for
 * each theme. The first line has to exist before the payments, which are booked on it. Times are
 * offsets such as '-2d', and some helpers repeat a number, code or date of another, so change
 * those together.
 */
import { newProduct } from '../customer/lines';
import { registeredMean } from '../customer/person';
import type { Line } from '../records';
import { GB } from './offering';
import type { Person, Sample } from './sample';

/**
 * In `left`, each entry names a bucket, what remains of it and its maximum, so 52 of 70 GB are
 * left of the data. The sachet's data bucket has the same span as its pass, '-1h' to '+1h'. Zone A
 * still waits for its first use, while zone B is running.
 */
const lineWithEveryPass = (sample: Sample) =>
  sample.line('50001', '0123456701', {
    alias: 'Mine',
    renewal: '+12d',
    sim: '896000000000000001',
    products: [
      'PPELVAR',
      'OZDATA40GB',
      'OZ5GT3',
      'OZVOICE_2_100',
      'OZSMS10',
      'OZFACEBOOK10GB',
      'BZEXTRA5GB',
      ['TZDATA_5GB', { start: sample.at('-2d'), end: sample.at('+12d') }],
      ['TZDATASP2H200GB', { start: sample.at('-1h'), end: sample.at('+1h') }],
      ['TZYOUTUBE5GB', { start: sample.at('-2h'), end: sample.at('+22h') }],
    ],
    left: [
      ['DATA_CREDIT', 52 * GB, 70 * GB],
      ['VOICE_CREDIT', 4200, 6000],
      ['SMS_CREDIT', 7, 10],
      ['FACEBOOK_DATA_CREDIT', 9 * GB, 10 * GB],
      ['SACHET_DATA_CREDIT', 150 * GB, 200 * GB, { from: '-1h', to: '+1h' }],
      ['SACHET_VOICE_CREDIT', 0, 0],
      ['OT_YOUTUBE_DATA_CREDIT', 4 * GB, 5 * GB, { from: '-2h', to: '+22h' }],
      ['REWARD_DATA_CREDIT', GB, 2 * GB, { from: '-3d', to: '+4d' }],
      ['IDDVOICEA_CREDIT', 1200, 3600],
      ['ROAMING_ZONEA_DATA_CREDIT', GB, GB, { status: 'CREATED', from: '-2d', to: '+80d' }],
      ['ROAMING_ZONEB_DATA_CREDIT', 3 * GB, 5 * GB, { from: '-2d', to: '+5d' }],
      ['RLHActivation', 1, 1, { from: '-2d', to: '+80d' }],
    ],
  });

function unlimitedLineWithNextPlan(sample: Sample) {
  const line = sample.line('50002', '01123456702', {
    alias: '',
    renewal: '+5d',
    sim: '896000000000000002',
    products: [
      'PPELVAR',
      'OZUPDATA3MBPS',
      'OZUPVOICE_2_100',
      'OZUPHOTSPOTDATA6GB',
      'OZUPROAMDATA2GB',
      ['BZPROMO', { characteristics: { DYN_PROMO_CODE: 'SUMMER', CURRENT_OCCURRENCE_NUMBER: '1' } }],
      ['PVOUCHER', { serial: 'ONCE5', characteristics: { VOUCHER_EXTERNAL_ID: 'ONCE5' } }],
    ],
    left: [
      ['UNL_DATA_CREDIT', -12 * GB, 'infinity'],
      ['VOICE_CREDIT', 5000, 6000],
      ['HOTSPOT_DATA_CREDIT', 5 * GB, 6 * GB],
      ['ROAMING_DATA_CREDIT', 2 * GB, 2 * GB],
    ],
  });
  // These products are built with `newProduct` alone and go into the planned order, not into the
  // customer's products, so the line keeps its present plan. Their ouids run from 50002900 to
  // 50002902.
  const orderItems = ['PPELVAR', 'OZUPDATA6MBPS', 'OZUPVOICE_2_200'].map((name, index) => ({
    action: 'ADD',
    product: newProduct(line, name, { ouid: `5000290${index}`, status: 'CREATED', start: sample.at('-1d') }),
  }));
  sample.customer.sandBox.push({
    uuid: '00000000-0000-4000-8000-000000000005',
    type: 'CHANGEPLAN',
    status: 'VALIDATED',
    productOrder: { category: 'CHANGEPLAN', expectedCompletionDate: sample.at('+5d'), orderItems },
  });
}

/**
 * The line, its order and its delivery all date from one day ago. The line is given no SIM or
 * renewal, in keeping with a delivery that is still under way.
 */
function orderedLineWithRetiredOption(sample: Sample) {
  const { customerOuid } = sample.line('50004', '0123456704', {
    status: 'CREATED',
    start: '-1d',
    products: ['PPELVAR', 'OZDATA_2_30GB', 'OZ5GT3', 'OZVOICE_2_100'],
  });
  sample.customer.productOrder.push({
    uuid: '00000000-0000-4000-8000-000000000004',
    category: 'SIGNUP',
    state: 'COMPLETED',
    customerOuid,
    orderDate: sample.at('-1d'),
    orderItems: [],
  });
  sample.delivery('IN_TRANSIT', '-1d');
}

function payments(sample: Sample, line: Line) {
  const topUp = { event: 'paymentTopUpResultMsg', activity: 'TOPUP_OK' };
  const credit = { event: 'paymentCreditWalletResultMsg' };
  // Binding keeps `this` and fixes the line, so the calls below give only what differs.
  const pay = sample.payment.bind(sample, line);

  pay({ ...topUp, ago: '-2d', charges: ['TZDATA_5GB'] });
  pay({
    event: 'paymentRenewalResultMsg',
    activity: 'RENEWAL_OK',
    ago: '-18d',
    charges: ['PPELVAR', 'OZDATA40GB', 'OZVOICE_2_100', 'OZSMS10', 'OZFACEBOOK10GB'],
  });
  pay({ ...credit, ago: '-30d', amount: 5000, status: 'REJECTED' });
  pay({ ...topUp, ago: '-3d', charges: ['TZSMS_100'], reference: 'WALLET' });
  // Enough payments to fill several pages of the history.
  for (let days = 4; days < 29; days++) pay({ ...topUp, ago: `-${days}d`, charges: ['TZDATASP1H100GB'] });
  // The calls don't follow the calendar: the loop above adds 25 top-ups, from 4 to 28 days ago,
  // and this credit falls among them.
  pay({ ...credit, ago: '-20d', amount: 2000 });
  pay({ ...topUp, ago: '-4d', charges: ['TZIDDVOICE_60A'], reference: 'LOYALTY' });
  pay({
    event: 'paymentChangePlanResultMsg',
    ago: '-48d',
    charges: ['PPELVAR', 'OZDATA40GB', ['UPFRONT_DISCOUNT_90DAYS', 0], ['PVOUCHER', -500]],
  });
  pay({ event: 'paymentSignupResultMsg', ago: '-78d', charges: ['PPELVAR', 'OZDATA20GB', 'BZACTIVATION', 'RZESIM'] });
  pay({ event: 'paymentDeliveryResultMsg', ago: '-80d', charges: [['AZSIMDELIVERY', 1060]] });
  // The app doesn't know the event of the first payment. It doesn't show the two transactions after that.
  pay({ event: 'paymentSampleResultMsg', ago: '-50d', charges: ['TZVOICE_100'] });
  // Takes only the event of `topUp`, because its activity would list a pending payment as
  // TOPUP_OK.
  pay({ event: topUp.event, ago: '-1d', charges: ['TZVOICE_100'], status: 'PENDING' });
  sample.balanceWithoutPayment('-51d');
}

function activity(sample: Sample) {
  // The app shows none of these three entries: one is too old, one has no text, and one has a type that is never drawn.
  const mine = { primaryResourceValue: '0123456701' };
  sample.activity('TOPUP_OK', '-40d', mine, 'N1');
  sample.activity('NOT_A_KNOWN_TYPE', '-1d', mine, 'N2');
  sample.activity('BONUS_WALLET_PORTA_IN_KO', '-5d', mine, 'N3');

  sample.activity('WALLET_CREDIT_OK', '-20d', {
    amountToPay: 2000,
    walletCreditOrigin: 'DIRECT_BANKING_BOOST',
    primaryResourceValue: 'NOT_USED_FOR_CREDIT_WALLET',
  });
  // This number and the next belong to the lines with the planned change and the suspension, so
  // the timeline matches their state.
  sample.activity('CHANGEPLAN_SCHEDULED', '-1d', { primaryResourceValue: '01123456702' });
  sample.activity('SUSPENSION_BY_CUSTOMER_OK', '-6d', { primaryResourceValue: '0123456703' });
  sample.activity('DELIVERY_OK', '-25d', { deliveryType: 'P' });
  // Without a registered mean, spreading undefined gives an empty object, so the card has to be
  // registered before `holds` runs.
  sample.activity('PAYMENT_MEAN_REGISTRATION', '-26d', { paymentMean: { ...registeredMean(sample.customer) } });
}

/**
 * Amounts are in hundredths of a ringgit: 500 is RM5, and the minimum price of 2000 is RM20.
 */
function vouchers(sample: Sample) {
  sample.voucher('WELCOME5', 500, 'RM5 off', { MINIMUM_ORDER_PRICE: '2000', MAX_OCCURRENCE_NUMBER: '3' });
  sample.voucher('HORSE2026', 800, 'RM8 off');
  sample.voucher('PLAN10', 1000, 'RM10 off a plan', { ORDER_CATEGORY_RESTRICTED: 'CHANGEPLAN' });
  sample.voucher('BIG100', 10000, 'RM100 off');
  sample.voucher('GONE3', 300, 'RM3 off').status = 'USED';
  sample.voucher('ONCE5', 500, 'RM5 off, once', { IS_CUSTOMER_LIMITED: 'true' });
  sample.voucher('MINE5', 500, 'RM5 off my line', {
    IS_SUBSCRIPTION_LIMITED: 'true',
    SUBSCRIPTION_EXTERNAL_ID: 'SUB50001',
    selectableOffers: 'OZDATA40GB, OZDATA30GB',
  });
  sample.voucher('LATE10', 1000, 'RM10 off, too late');
}

/**
 * The document number starts with the date of birth, 900101, so the two change together.
 */
export const aina: Person = {
  name: 'Aina',
  goodFor: 'nearly everything: three lines and one on order, passes, history, vouchers',
  gender: 'FEMALE',
  born: Date.UTC(1990, 0, 1),
  document: '900101-14-1234',
  pays: 'card',
  wallet: 2550,
  loyalty: { MYR_LOYALTY: 1200, ADDON_STAMPS_LOYALTY: 13, RLH_STAMPS_LOYALTY: 4 },
  holds(sample) {
    const mine = lineWithEveryPass(sample);
    unlimitedLineWithNextPlan(sample);
    sample.line('50003', '0123456703', {
      alias: 'Tablet',
      renewal: '+20d',
      status: 'SUSPENDED',
      reason: 'CUSTOMER',
      sim: '896000000000000003',
      products: ['PPELVAR', 'OZDATA20GB'],
      left: [['DATA_CREDIT', 15 * GB, 20 * GB]],
    });
    orderedLineWithRetiredOption(sample);
    payments(sample, mine);
    activity(sample);
    vouchers(sample);
  },
};
