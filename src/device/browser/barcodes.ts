/** The texts of the Code 128 symbols in a photo, wherever in it and however they lie. */
export const barcodesIn = async (photo: Blob) =>
  // Phones have a live scan. The bundler drops the reader, which is large, from what it builds for them.
  process.env.EXPO_OS === 'web' ? (await import('./barcodeReader')).readPhoto(photo) : [];
