import { PasswordService } from '@/services/validation/PasswordService';

import type { Screen } from './types';

/** For a screen that rates passwords: it opens after the word lists for the rating are loaded too. */
export const withPasswordRating = (load: () => Promise<Screen>) => async () => {
  const [screen] = await Promise.all([load(), PasswordService.load()]);
  return screen;
};
