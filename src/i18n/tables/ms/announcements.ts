/*
 * Supplies the Malay notice about the service closing, with a short list of points, one of which
 * links to the full announcement.
 */
import { AppConfig } from '@/config';

/**
 * The link is built once, when this module loads, so WEBSITE_URL must be set by then. Only one
 * point has a link, so code that walks the list must accept entries without one.
 */
export const announcements = {
  endGame: {
    title: 'Notis Penting',
    description:
      '{{brand}} akan ditutup suatu hari nanti. Kami akan memaklumkan anda lebih awal, dan talian anda berfungsi seperti biasa sehingga itu.',
    readMore: 'Baca Lanjut',
    simOrder: '',
    activation: '',
    CV: '',
    inviteFriends: 'Jemputan akan dihentikan sebelum perkhidmatan ditutup.',
    newRegistration: '',
    announcements: [
      { desc: 'Perkhidmatan kami akan tamat pada tarikh yang akan kami umumkan.' },
      { desc: 'Talian anda berfungsi seperti biasa sehingga itu.' },
      { desc: 'Habiskan kredit dan mata anda sebelum perkhidmatan tamat.' },
      { desc: 'Baca **pengumuman penuh** untuk melihat pilihan anda.', link: `${AppConfig.WEBSITE_URL}/ms/news` },
      { desc: 'Ada soalan? Tekan Bantuan dan hubungi kami.' },
    ],
  },
};
