import { ground, type Picture, type Size, widePicture } from '../svg';

const slideCounts = { dashboard: 6, payment: 4, help: 3, account: 4 };
const languageEndings = ['', '_bm'];

const standIn = (name: string, size: Size): Picture => ({
  ...widePicture(`apptour/tour_${name}.png`, size, ground('#1B2550')),
  isStandIn: true,
});

/** The tour shows screenshots of the app. Where one is missing, a plain file keeps the bundle building. */
export const tourPictures = languageEndings.flatMap(ending =>
  Object.entries(slideCounts).flatMap(([tour, count]) => [
    standIn(`${tour}_tab${ending}`, [1500, 230]),
    ...Array.from({ length: count }, (_, slide) => standIn(`${tour}${slide + 1}${ending}`, [780, 1568])),
  ]),
);
