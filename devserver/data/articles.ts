/**
 * Holds the help articles in English and Malay and hands them out in one language at a time.
 * `articlesIn` has `articles` build the list with the given origin, then picks the title and body
 * under the language's key, so the caller gets flat records without the other language. The list
 * is built anew for each call, so changing a result doesn't affect later ones. The four category
 * numbers group the articles, two to each, and travel unchanged into the result.
 */
const ACTIVITY = 53027083746969;
/**
 * The two articles of this category carry markup that the others lack: 7003 has a numbered list
 * and the script, and 7004 has a table. Keep an example of each when you reword them, or the app
 * is no longer tried with it.
 */
const TROUBLESHOOT = 53027204902041;
const PLANS = 53027146131737;
const WALLET = 53027203454233;

/**
 * The title is plain text and the body is HTML. `articlesIn` takes the two by position, and as
 * both are strings, the compiler wouldn't notice if they were swapped.
 */
type Wording = [title: string, body: string];

/** The articles contain this script on purpose: if the app ever runs it, the window's title shows it. */
const SCRIPT = "<script>document.title = 'must not run'</script>";

/**
 * A function rather than a constant, because the links in article 7002 need the origin. Pass it
 * without a slash at the end, since the path after it begins with one. The order of this list is
 * the order of the result, as nothing sorts it later, so a new article goes to the top whatever
 * its id. Both languages are required by the type, and there is no fallback from one to the other.
 * Article 7003 ends with `SCRIPT` in both wordings, so the check works in either language; put it
 * back in both if you rewrite the text.
 */
const articles = (origin: string): { id: number; category: number; 'en-us': Wording; ms: Wording }[] => [
  {
    id: 7001,
    category: ACTIVITY,
    'en-us': [
      'How do I activate my SIM?',
      `<p>It takes about five minutes. You need:</p>
      <ul><li>your SIM or an eSIM phone</li><li>your identity card or passport</li></ul>
      <p>Then follow the steps in the app: scan the SIM, take a photo of your document and a selfie, and confirm your plan.</p>
      <p>Once we tell you that your line is ready, <b>restart your phone</b>.</p>`,
    ],
    ms: [
      'Bagaimana mengaktifkan SIM saya?',
      `<p>Ia mengambil masa kira-kira lima minit. Anda perlukan:</p>
      <ul><li>SIM anda atau telefon eSIM</li><li>kad pengenalan atau pasport</li></ul>
      <p>Kemudian ikut langkah dalam aplikasi: imbas SIM, ambil foto dokumen anda dan swafoto, dan sahkan pelan anda.</p>
      <p>Setelah talian anda sedia, <b>mulakan semula telefon anda</b>.</p>`,
    ],
  },
  {
    id: 7002,
    category: ACTIVITY,
    'en-us': [
      'How long does it take to keep my number?',
      `<p>Usually <b>one working day</b>. Your old operator sends you a text: answer it to confirm the move.</p>
      <p>Keep the old SIM in your phone until it loses its signal, then put in the new one.</p>
      <p><a href="${origin}/pages/keep-your-number">More about it</a></p>`,
    ],
    ms: [
      'Berapa lama untuk mengekalkan nombor saya?',
      `<p>Biasanya <b>satu hari bekerja</b>. Pengendali lama anda akan menghantar SMS: balas untuk mengesahkan pertukaran.</p>
      <p>Biarkan SIM lama dalam telefon sehingga isyaratnya hilang, kemudian masukkan SIM baharu.</p>
      <p><a href="${origin}/pages/keep-your-number">Maklumat lanjut</a></p>`,
    ],
  },
  {
    id: 7003,
    category: TROUBLESHOOT,
    'en-us': [
      'I have no signal',
      `<p>Try these, one after the other:</p>
      <ol><li>Switch flight mode on and off.</li><li>Restart your phone.</li><li>Check on the home page that your line is active.</li></ol>
      <p>Still nothing? Send us a ticket and tell us where you are.</p>${SCRIPT}`,
    ],
    ms: [
      'Tiada isyarat',
      `<p>Cuba langkah ini satu demi satu:</p>
      <ol><li>Hidupkan dan matikan mod penerbangan.</li><li>Mulakan semula telefon anda.</li><li>Pastikan di halaman utama bahawa talian anda aktif.</li></ol>
      <p>Masih tiada? Hantar tiket dan beritahu kami di mana anda berada.</p>${SCRIPT}`,
    ],
  },
  {
    id: 7004,
    category: TROUBLESHOOT,
    'en-us': [
      'My data is slow',
      `<p>First look at the home page: your data may be used up. Otherwise, this is what you can expect:</p>
      <table><tr><th>Network</th><th>Speed</th></tr><tr><td>4G</td><td>up to 100 Mbps</td></tr><tr><td>5G</td><td>up to 500 Mbps</td></tr></table>
      <p>Thick walls and busy places slow every network down. It often helps to move to a window.</p>`,
    ],
    ms: [
      'Data saya perlahan',
      `<p>Lihat halaman utama dahulu: data anda mungkin sudah habis. Jika tidak, inilah kelajuan yang biasa:</p>
      <table><tr><th>Rangkaian</th><th>Kelajuan</th></tr><tr><td>4G</td><td>sehingga 100 Mbps</td></tr><tr><td>5G</td><td>sehingga 500 Mbps</td></tr></table>
      <p>Dinding tebal dan tempat sesak memperlahankan semua rangkaian. Cuba beralih ke tingkap.</p>`,
    ],
  },
  {
    id: 7005,
    category: PLANS,
    'en-us': [
      'Can I change my plan at any time?',
      `<p>Yes. Open your plan on the home page, put the new one together, and choose when it begins:</p>
      <ul><li><b>Now:</b> you pay today, and the new plan starts at once.</li><li><b>When your plan renews:</b> nothing changes until then.</li></ul>`,
    ],
    ms: [
      'Bolehkah saya menukar pelan pada bila-bila masa?',
      `<p>Ya. Buka pelan anda di halaman utama, bina pelan baharu, dan pilih bila ia bermula:</p>
      <ul><li><b>Sekarang:</b> anda membayar hari ini, dan pelan baharu bermula serta-merta.</li><li><b>Apabila pelan diperbaharui:</b> tiada perubahan sehingga itu.</li></ul>`,
    ],
  },
  {
    id: 7006,
    category: PLANS,
    'en-us': [
      'What happens when auto-renewal is off?',
      `<p>Your plan ends on its last day, and nothing more is charged.</p>
      <p>You keep your number for some weeks; the home page says until when. Choose a plan before that day to carry on.</p>`,
    ],
    ms: [
      'Apa berlaku apabila pembaharuan automatik dimatikan?',
      `<p>Pelan anda tamat pada hari terakhirnya, dan tiada caj lagi dikenakan.</p>
      <p>Nombor anda disimpan beberapa minggu; tarikhnya tertera di halaman utama. Pilih pelan sebelum hari itu untuk meneruskan.</p>`,
    ],
  },
  {
    id: 7007,
    category: WALLET,
    'en-us': [
      'How do I use my points?',
      `<p>There is nothing to do: they pay your next purchase when they cover it.</p>
      <p>The payment tab shows how many you have.</p>`,
    ],
    ms: [
      'Bagaimana menggunakan mata ganjaran saya?',
      `<p>Anda tidak perlu berbuat apa-apa: mata ganjaran membayar pembelian seterusnya apabila mencukupi.</p>
      <p>Tab bayaran menunjukkan baki mata anda.</p>`,
    ],
  },
  {
    id: 7008,
    category: WALLET,
    'en-us': [
      'Which cards can I register?',
      `<p>Credit and debit cards, and PayPal. Add one in the payment tab; your bank may ask you to confirm it.</p>
      <p>No card? Top up your credits with online banking or an e-wallet.</p>`,
    ],
    ms: [
      'Kad apa yang boleh didaftarkan?',
      `<p>Kad kredit dan debit, serta PayPal. Tambahkannya dalam tab bayaran; bank anda mungkin meminta pengesahan.</p>
      <p>Tiada kad? Tambah nilai kredit anda melalui perbankan dalam talian atau e-dompet.</p>`,
    ],
  },
];

/** Newest first. */
export const articlesIn = (language: 'en-us' | 'ms', origin: string) =>
  articles(origin).map(({ id, category, [language]: [title, body] }) => ({ id, category, title, body }));
