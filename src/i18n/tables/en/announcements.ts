import { AppConfig } from '@/config';

export const announcements = {
  endGame: {
    title: 'Important Notice',
    description: "{{brand}} will close one day. We'll tell you well ahead, and your line works as usual until then.",
    readMore: 'Read More',
    simOrder: '',
    activation: '',
    CV: '',
    inviteFriends: 'Invitations will end before the service closes.',
    newRegistration: '',
    announcements: [
      { desc: 'Our service will end on a day that we will announce.' },
      { desc: 'Your line works as usual until then.' },
      { desc: 'Use up your credits and points before the service ends.' },
      { desc: 'Read the **full announcement** to see your options.', link: `${AppConfig.WEBSITE_URL}/news` },
      { desc: 'Questions? Tap Get Help and talk to us.' },
    ],
    importantAnnouncement: {
      title: 'Important Announcement',
      description: 'The {{brand}} service will end **on a day that we will announce**.',
      description2: 'Before that, these features will be switched off **on a day that we will announce**:',
      description3:
        '• Ordering and activating SIMs\n• Registering new accounts\n• Buying Validity Plans\n• Inviting friends',
      description4: "Here's what you can do:",
      description5:
        '• Keep using your line until the service ends\n• Use up your credits and points\n• Move your number to another provider',
      description6: 'Until then, your service goes on without interruption.',
    },
    readFaqs: 'Read the FAQs',
  },
};
