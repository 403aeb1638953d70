/*
 * Supplies the Malay texts for onboarding, the guided tour, the welcome screen and the greetings.
 * It mirrors the key structure of the English table, so a lookup path finds its text in either
 * language. Holiday greetings take their days from the shared celebrations module, and only the
 * titles are written here. A holiday added to the English list has to be added here as well,
 * because the two arrays are written out separately.
 */
import { celebrationDays, pastEvent } from '../celebrations';

/**
 * Keys stay in English and only the values are translated; a renamed key would no longer match the
 * path that callers use. Slots may differ between languages: WelcomeScreen.title has no brand slot
 * here, though the English title does, while the first dashboard step keeps {{brand}} in both. The
 * \n in the welcome subtitle is a deliberate line break within one string. The celebration entries
 * follow the same order as the English ones, with pastEvent last, so a given position means the
 * same holiday in both lists; insert a new one at the same place in each.
 */
export const welcome = {
  Onboarding: {
    doneLabel: 'Mulakan',
    screens: {
      0: {
        title: 'Bina Pelan Anda Sendiri',
        subtitle: 'Pilih data, panggilan dan SMS. Bayar untuk yang anda perlukan sahaja.',
      },
      1: {
        title: 'Aktifkan di Rumah',
        subtitle: 'SIM atau eSIM sedia dalam beberapa minit. Tanpa beratur, tanpa borang.',
      },
      2: {
        title: 'Anda yang Mengawal',
        subtitle: 'Lihat baki sekali imbas dan tambah nilai dengan mudah.',
      },
      3: {
        title: 'Ganjaran dan Bantuan',
        subtitle: 'Guna dan raih ganjaran. Kami sedia membantu bila anda perlu.',
      },
    },
  },
  AppTour: {
    skip: 'Langkau',
    letsgo: 'Jom Mula',
    gotit: 'Faham',
    next: 'Seterusnya',
    previous: 'Kembali',
    doneLabel: 'Selesai',
    dashboard: {
      0: {
        title: 'Selamat Datang ke {{brand}}',
        subtitle: 'Jom lihat apa yang boleh anda lakukan di sini.',
      },
      1: {
        title: 'Kenali Pelan Anda',
        subtitle: 'Lihat isi pelan anda dan bila ia diperbaharui.',
      },
      2: {
        title: 'Tukar Talian Anda',
        subtitle: 'Tekan talian anda untuk beralih ke talian lain.',
      },
      3: {
        title: 'Beli Bila Perlu',
        subtitle: 'Hampir habis? Tambah booster pada pelan anda.',
      },
      4: {
        title: 'Semak Baki Anda',
        subtitle: 'Lihat data, panggilan dan SMS anda sekali imbas.',
      },
      5: {
        title: 'Berhubung Merentas Negara',
        subtitle: 'Dapatkan pas perayauan atau panggilan antarabangsa.',
      },
    },
    payment: {
      0: {
        title: 'Semak Kredit Anda',
        subtitle: 'Lihat baki anda dan tambah nilai bila-bila masa.',
      },
      1: {
        title: 'Urus Kad Anda',
        subtitle: 'Tambah atau buang kad atau akaun PayPal.',
      },
      2: {
        title: 'Jejak Bayaran Anda',
        subtitle: 'Semua bayaran terkini anda ada di sini.',
      },
      3: {
        title: 'Guna Mata Anda',
        subtitle: 'Lihat mata anda dan nilainya.',
      },
    },
    help: {
      0: {
        title: 'Cari Jawapan Pantas',
        subtitle: 'Cari atau layari soalan yang sering ditanya.',
      },
      1: {
        title: 'Layari Ikut Topik',
        subtitle: 'Pilih topik untuk melihat semua panduannya.',
      },
      2: {
        title: 'Hubungi Kami Terus',
        subtitle: 'Mulakan sembang langsung atau hantar tiket.',
      },
    },
    account: {
      0: {
        title: 'Profil Anda Sendiri',
        subtitle: 'Lihat butiran anda dan tambah gambar profil.',
      },
      1: {
        title: 'Pesanan dan Talian',
        subtitle: 'Jejak pesanan SIM dan urus talian anda.',
      },
      2: {
        title: 'Aktiviti dan Baucar',
        subtitle: 'Semak aktiviti lalu dan cari baucar anda.',
      },
      3: {
        title: 'Ubah Tetapan Anda',
        subtitle: 'Tukar bahasa, kata laluan dan notifikasi anda.',
      },
    },
  },
  WelcomeScreen: {
    title: 'Selamat Datang',
    subtitle: 'Pelan anda, cara anda.\nJom mula berhubung.',
    welcomeBack: 'Selamat Kembali',
    alreadyHaveAccount: 'Sudah ada akaun?',
    cameraNeededForSIMCardScan: 'Benarkan akses kamera untuk mengimbas kad SIM anda.',
    activate: 'Aktifkan SIM',
  },
  greetings: {
    morning: 'Selamat Pagi!',
    afternoon: 'Selamat Petang!',
    evening: 'Salam Sejahtera!',
    birthday: 'Selamat Hari Jadi,',
    connected: 'Terus Berhubung!',
  },
  celebration: [
    { title: 'Selamat Tahun Baharu!', date: celebrationDays.newYear },
    { title: 'Gong Xi Fa Cai!', date: celebrationDays.chineseNewYear },
    { title: 'Selamat Hari Raya!', date: celebrationDays.hariRayaAidilfitri },
    { title: 'Selamat Hari Pekerja!', date: celebrationDays.labourDay },
    { title: 'Selamat Hari Kaamatan & Gawai!', date: celebrationDays.harvestFestival },
    { title: 'Selamat Hari Raya Haji!', date: celebrationDays.hariRayaHaji },
    { title: 'Selamat Hari Merdeka!', date: celebrationDays.merdekaDay },
    { title: 'Selamat Hari Malaysia!', date: celebrationDays.malaysiaDay },
    { title: 'Selamat Hari Deepavali!', date: celebrationDays.deepavali },
    { title: 'Selamat Hari Krismas!', date: celebrationDays.christmas },
    pastEvent,
  ],
};
