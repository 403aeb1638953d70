import { pageColumn } from '@/kit';

/** The room to the left and right of the headers' texts and of the cards. */
const PAGE_INSET = 22;

/** In a wide window the headers' colours fill the frame, while texts and cards keep to the column of all pages. */
export const dashboardColumn = { ...pageColumn, paddingHorizontal: PAGE_INSET } as const;

/** The room between the header's line and the first card, and between any two cards. */
export const CARD_GAP = 15;
