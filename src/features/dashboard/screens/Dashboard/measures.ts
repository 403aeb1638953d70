/** The room to the left and right of the headers' texts and of the cards. */
export const PAGE_INSET = 22;

/** The room between the header's line and the first card, and between any two cards. */
export const CARD_GAP = 15;
