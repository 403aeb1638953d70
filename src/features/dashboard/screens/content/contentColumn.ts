import { PAGE_INSET } from '../Dashboard/measures';

/** On a wide window a banner would fill the page, and a line of text would be too long to read. */
export const contentColumn = {
  width: '100%',
  maxWidth: 520,
  alignSelf: 'center',
  paddingHorizontal: PAGE_INSET,
} as const;
