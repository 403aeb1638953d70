import { useIsFocused } from '@react-navigation/native';

import { PostRequestModal } from '@/kit';
import { useIsLoading } from '@/services/store';

/**
 * Covers its page while a purchase or a claim runs, which is what keeps a second one from starting.
 * A page that lies over it, such as the chooser, has a cover of its own.
 */
export function TopUpPostRequestModal() {
  const isFocused = useIsFocused();
  return <PostRequestModal isLoading={useIsLoading('topUpConfirmation') && isFocused} />;
}
