import { momentsFrom } from '../time';

/** A message as the push vendor's library hands it out on Android. */
export interface InboxMessage {
  identifier: string;
  date: number;
  title: string;
  body: string;
  isUnread: boolean;
  /** What the sender has added. Android writes every value as text. */
  payload: Record<string, string>;
}

const english = {
  offer: { title: 'RM8 off for you', body: 'Use it on your next power pass.' },
  offerData: {
    Body: '<p>Pick it from your vouchers when you <b>buy a power pass</b>.</p>',
    'T&C': 'Once for each customer.',
    CTA: 'Buy a power pass',
  },
  lowData: 'Your data is running low',
  left: 'Less than 1 GB left.',
  welcome: 'Enjoy your welcome credit.',
};

const malay: typeof english = {
  offer: { title: 'Diskaun RM8 untuk anda', body: 'Gunakannya untuk Power Pass anda yang seterusnya.' },
  offerData: {
    Body: '<p>Pilihnya daripada baucar anda apabila anda <b>membeli Power Pass</b>.</p>',
    'T&C': 'Sekali untuk setiap pelanggan.',
    CTA: 'Beli Power Pass',
  },
  lowData: 'Data anda hampir habis',
  left: 'Baki kurang daripada 1 GB.',
  welcome: 'Nikmati kredit alu-aluan anda.',
};

/** The customer's push messages at the start, newest first. */
export function sampleMessages(email: string, origin: string): InboxMessage[] {
  const at = momentsFrom(Date.now());
  const usual = (words: typeof english): InboxMessage[] => [
    {
      identifier: 'm1',
      date: at('-1h'),
      ...words.offer,
      isUnread: true,
      payload: {
        eventName: 'VOUCHER_OK',
        image: `${origin}/static/img/content/voucher.png`,
        data: JSON.stringify({
          ...words.offerData,
          Code: 'HORSE2026',
          CTA_Link: 'velmora://connected/powerPass',
        }),
      },
    },
    {
      identifier: 'm2',
      date: at('-1d'),
      title: words.lowData,
      body: `${words.left} ${origin}/pages/news`,
      isUnread: true,
      payload: { eventName: 'USAGE_DATA_LOW' },
    },
    {
      identifier: 'm3',
      date: at('-5d'),
      title: '',
      body: words.welcome,
      isUnread: false,
      payload: {
        eventName: 'BONUS_WALLET_PORTA_IN_1_OK',
        parameters: JSON.stringify({ credit: [{ type: 'DATA', value: 5242880 }] }),
      },
    },
  ];
  const maintenance: InboxMessage = {
    identifier: 'm4',
    date: at('-12d'),
    title: 'Planned maintenance',
    body: 'Tonight from 1 to 3.',
    isUnread: true,
    payload: {
      messageId: 'keep-4',
      Body: 'Calls and data may pause for a few minutes.',
      CTA_Text: 'No link, no button',
    },
  };

  if (email === 'aina@example.com') return usual(english);
  if (email === 'chen@example.com') return usual(malay);
  return email === 'fara@example.com' ? [maintenance] : [];
}
