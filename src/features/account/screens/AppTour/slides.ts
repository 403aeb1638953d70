import type { ImageSourcePropType } from 'react-native';

import { currentTheme } from '@/config/themes';
import type { TextKey } from '@/i18n';

import { tours, type SlideLayout, type TourName } from './tours';

export interface Slide extends SlideLayout {
  readonly tour: TourName;
  readonly img: ImageSourcePropType;
  readonly tabImage: ImageSourcePropType;
  /** Such as "2/5". Undefined for an introduction, which isn't counted. */
  readonly number?: string;
  readonly hasPrevious: boolean;
  readonly nextText: TextKey;
}

function nextTextOf(slide: SlideLayout, isLast: boolean): TextKey {
  if (slide.hidePagination) return 'AppTour.letsgo';
  return isLast ? 'AppTour.gotit' : 'AppTour.next';
}

/** Returns the slides of all tours, one after the other. */
export function slidesIn(locale: string): Slide[] {
  const ending = locale === 'ms' ? 'BM' : '';
  return tours.flatMap(({ name, screenshots, tab, slides }) => {
    const tabImage = currentTheme[`apptourTab${ending}`][tab];
    const counted = slides.filter(slide => !slide.hidePagination);
    return slides.flatMap((slide, index) => {
      const img = currentTheme[`${screenshots}${ending}`][index];
      if (!img || !tabImage) return [];
      return {
        ...slide,
        tour: name,
        img,
        tabImage,
        number: slide.hidePagination ? undefined : `${counted.indexOf(slide) + 1}/${counted.length}`,
        hasPrevious: index > 0 && !slide.hidePrevButton,
        nextText: nextTextOf(slide, index === slides.length - 1),
      };
    });
  });
}
