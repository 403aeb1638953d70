import { readdir } from 'node:fs/promises';
import path from 'node:path';

import sharp from 'sharp';

import { pictures, themePictures } from '@/config/themes/pelvar/art';
import { images } from '@/config/themes/pelvar/images';
import { tourImages } from '@/config/themes/pelvar/tourImages';
import { flagPictures } from '@/kit/flags/flagPictures';

const root = path.join(__dirname, '..');

/** Lists the files of imported pictures. Under Jest an imported picture is a record with its path in `testUri`. */
function filesOf(entry: unknown): string[] {
  // A tour page whose screenshots don't exist yet has no tab bar.
  if (entry === undefined) return [];
  if (typeof entry !== 'object' || entry === null) throw new Error(`Not a picture: ${String(entry)}`);
  if ('testUri' in entry) return [String(entry.testUri).replace(/^.*?(?=src\/config\/|svg-country-flags\/)/, '')];
  return Object.values(entry).flatMap(filesOf);
}

const openPicture = (key: keyof typeof images) => sharp(path.join(root, ...filesOf(images[key])));

test('every drawing belongs to one key of the theme, and every key has a drawing', () => {
  const drawn = themePictures.map(({ file }) => file);
  expect(filesOf(images).sort()).toEqual([...drawn, ...filesOf(tourImages)].sort());
});

test('every file decodes, in its size and in the format of its name', async () => {
  for (const { file, size } of pictures) {
    const image = sharp(path.join(root, file));
    const { format } = await image.metadata();
    const { info } = await image.raw().toBuffer({ resolveWithObject: true });

    expect({ file, format, size: [info.width, info.height] }).toEqual({
      file,
      format: path.extname(file).slice(1).replace('jpg', 'jpeg'),
      size,
    });
  }
});

test('every flag decodes, 100 pixels wide', async () => {
  for (const file of filesOf(flagPictures)) {
    const { info } = await sharp(require.resolve(file)).raw().toBuffer({ resolveWithObject: true });
    expect({ file, width: info.width }).toEqual({ file, width: 100 });
  }
});

// The areas where the app writes white text, in hundredths of the picture.
test.each([
  ['logoBackground', { left: 0, top: 58, width: 100, height: 30 }],
  ['backgroundDashboard', { left: 0, top: 0, width: 100, height: 88 }],
  ['backgroundDashboardDark', { left: 0, top: 0, width: 100, height: 88 }],
  ['backgroundDashboardBirthday', { left: 0, top: 7, width: 100, height: 81 }],
  ['backgroundDashboardDarkBirthday', { left: 0, top: 7, width: 100, height: 81 }],
  ['backgroundRounded', { left: 0, top: 0, width: 100, height: 84 }],
  ['backgroundRoundedDark', { left: 0, top: 0, width: 100, height: 84 }],
  ['backgroundRoundedSmall', { left: 0, top: 0, width: 100, height: 80 }],
  ['backgroundRoundedSmallDark', { left: 0, top: 0, width: 100, height: 80 }],
  ['getPowerPassBanner', { left: 49, top: 0, width: 51, height: 100 }],
  ['getRewardsBanner', { left: 49, top: 0, width: 51, height: 100 }],
] as const)('white text can be read on %s', async (key, area) => {
  const pixels = await openPicture(key)
    .flatten({ background: 'white' })
    .resize(100, 100, { fit: 'fill', kernel: 'nearest' })
    .extract(area)
    .raw()
    .toBuffer();
  const linear = (offset: number) => ((pixels.readUInt8(offset) / 255 + 0.055) / 1.055) ** 2.4;
  const luminances = Array.from(
    { length: area.width * area.height },
    (_, pixel) => 0.2126 * linear(3 * pixel) + 0.7152 * linear(3 * pixel + 1) + 0.0722 * linear(3 * pixel + 2),
  );

  expect(1.05 / (Math.max(...luminances) + 0.05)).toBeGreaterThan(4.5);
});

test('the selfie mask has the colour of the bands around it and is clear in the middle', async () => {
  const pixelAt = async (left: number, top: number) => [
    ...(await openPicture('selfieMaskImage').extract({ left, top, width: 1, height: 1 }).raw().toBuffer()),
  ];
  // Half-transparent colours are rounded to even numbers when the file is written.
  const band = [52, 62, 67, 127.5].map(channel => expect.closeTo(channel, -0.5));

  expect(await pixelAt(0, 0)).toEqual(band);
  expect(await pixelAt(1124, 1349)).toEqual(band);
  expect((await pixelAt(562, 656))[3]).toBe(0);
});

test('every screenshot belongs to one key of the tour, in its size, and none is blank', async () => {
  const folder = 'src/config/themes/pelvar/img/apptour';
  const files = (await readdir(path.join(root, folder))).map(name => `${folder}/${name}`);
  expect(filesOf(tourImages).sort()).toEqual(files.sort());

  for (const file of files) {
    const image = sharp(path.join(root, file));
    const { width, height } = await image.metadata();
    const { entropy } = await image.stats();
    expect({ file, size: [width, height], isBlank: entropy < 0.5 }).toEqual({
      file,
      size: file.includes('_tab') ? [1500, 230] : [780, 1568],
      isBlank: false,
    });
  }
});
