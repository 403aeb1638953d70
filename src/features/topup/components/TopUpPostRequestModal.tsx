import { useIsFocused } from '@react-navigation/native';

import { PostRequestModal } from '@/kit';
import { useIsLoading } from '@/services/store';

/**
 * Covers its page while a purchase or a claim runs, so that the customer can't start a second one. A page above it,
 * such as the payment chooser, has its own cover.
 */
export function TopUpPostRequestModal() {
  const isFocused = useIsFocused();
  return <PostRequestModal isLoading={useIsLoading('topUpConfirmation') && isFocused} />;
}
