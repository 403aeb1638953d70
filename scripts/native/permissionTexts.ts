/**
 * The reasons that iOS shows when it asks for a permission. It shows them in the phone's language, so they can't be in
 * the app's own tables of texts. The app never asks for motion data, but the App Store demands a text, because the
 * library for the position could.
 */
export const permissionTexts = {
  en: {
    NSCameraUsageDescription:
      'The camera scans your SIM card and your ID, and takes your selfie and your profile photo.',
    NSLocationWhenInUseUsageDescription: 'Your position helps you find the address to which we deliver your SIM.',
    NSMicrophoneUsageDescription: 'The microphone records the sound of a video that you send us in the chat.',
    NSMotionUsageDescription: "The app doesn't use your motion data.",
    NSPhotoLibraryUsageDescription:
      'You can choose your profile photo, or a photo for a help ticket, from your library.',
    NSUserTrackingUsageDescription: 'This lets us see which of our offers are of use to you, and improve the app.',
  },
  ms: {
    NSCameraUsageDescription:
      'Kamera digunakan untuk mengimbas kad SIM dan ID anda, serta mengambil swafoto dan foto profil anda.',
    NSLocationWhenInUseUsageDescription: 'Lokasi anda membantu anda mencari alamat untuk penghantaran SIM anda.',
    NSMicrophoneUsageDescription: 'Mikrofon merakam bunyi video yang anda hantar kepada kami dalam sembang.',
    NSMotionUsageDescription: 'Aplikasi ini tidak menggunakan data pergerakan anda.',
    NSPhotoLibraryUsageDescription:
      'Anda boleh memilih foto profil, atau foto untuk tiket bantuan, daripada galeri anda.',
    NSUserTrackingUsageDescription:
      'Ini membantu kami mengetahui tawaran yang berguna untuk anda dan menambah baik aplikasi.',
  },
};
