import { pageColumn } from '@/kit';

/** The space to the left and right of the headers' texts and of the cards. */
const PAGE_INSET = 22;

/** In a wide window, the headers' colours fill the width. Texts and cards stay in the column that all pages have. */
export const dashboardColumn = { ...pageColumn, paddingHorizontal: PAGE_INSET } as const;

/** The space between the header's line and the first card, and between the cards. */
export const CARD_GAP = 15;
