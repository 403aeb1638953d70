import * as activeCelebration from './activeCelebration';
import * as amounts from './amounts';
import * as celebrationLook from './celebrationLook';
import * as digits from './digits';
import * as greetings from './greetings';
import * as texts from './texts';

/** Each call uses the current time, store and texts. Nothing is kept between calls. */
export const FormatService = {
  ...digits,
  ...amounts,
  ...texts,
  ...activeCelebration,
  ...celebrationLook,
  ...greetings,
};
