import { useIsFocused } from '@react-navigation/native';

import { PostRequestModal } from '@/kit';
import { useAppSelector } from '@/services/store';

import { isOrderRunningSelector } from '../state';

/** Covers the page in front while an order is with the platform, so that neither a press nor the back key changes it. */
export function PaymentCover() {
  const isFocused = useIsFocused();
  return <PostRequestModal isLoading={useAppSelector(isOrderRunningSelector) && isFocused} />;
}
