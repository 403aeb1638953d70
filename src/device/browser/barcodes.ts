/** Returns the texts of the Code 128 barcodes in a photo, at any place and angle. */
export const barcodesIn = async (photo: Blob) =>
  // Phones scan with the live camera. The condition lets the bundler leave this large reader out of their bundles.
  process.env.EXPO_OS === 'web' ? (await import('./barcodeReader')).readPhoto(photo) : [];
