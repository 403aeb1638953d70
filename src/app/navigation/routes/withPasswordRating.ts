import { PasswordService } from '@/services/validation/PasswordService';

import type { Screen } from './types';

/** For a screen that rates a password: it opens once the word lists have come too. */
export const withPasswordRating = (load: () => Promise<Screen>) => async () => {
  const [screen] = await Promise.all([load(), PasswordService.load()]);
  return screen;
};
