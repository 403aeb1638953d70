import { GenericPostRequestModal } from '@/kit';

/** Covers the page while a purchase or a claim runs, which is what keeps a second one from starting. */
export const TopUpPostRequestModal = () => <GenericPostRequestModal loadingSelector="topUpConfirmation" />;
