const SIDE = 64;
/** How much each colour channel may differ, since a JPEG changes colours a little. */
const TOLERANCE = 6;
const LEAST_SHARE = 0.03;

async function pixelsOf(base64: string) {
  // Loaded only now: it is large, and most tests never send a picture.
  const { default: sharp } = await import('sharp');
  const picture = sharp(Buffer.from(base64, 'base64')).resize(SIDE, SIDE, { fit: 'fill', kernel: 'nearest' });
  return picture.toColourspace('srgb').removeAlpha().raw().toBuffer();
}

function shareOf(colour: string, pixels: Buffer) {
  const channels = [...Buffer.from(colour.slice(1), 'hex')];
  let count = 0;
  for (let at = 0; at < pixels.length; at += 3) {
    if (channels.every((value, channel) => Math.abs(pixels.readUInt8(at + channel) - value) <= TOLERANCE)) count++;
  }
  return count / SIDE ** 2;
}

/**
 * Returns the name of the background colour that a picture shows, or undefined for any other picture, and for data that
 * is no picture.
 */
export async function recognise<Name extends string>(base64: string, grounds: Record<Name, string>) {
  const pixels = await pixelsOf(base64).catch(() => Buffer.alloc(0));
  for (const name in grounds) if (shareOf(grounds[name], pixels) >= LEAST_SHARE) return name;
  return undefined;
}
