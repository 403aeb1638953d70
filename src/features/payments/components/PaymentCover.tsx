import { useIsFocused } from '@react-navigation/native';

import { PostRequestModal } from '@/kit';
import { useAppSelector } from '@/services/store';

import { isOrderRunningSelector } from '../state';

/** Covers the page in front while an order runs, so that the customer can't press anything or go back. */
export function PaymentCover() {
  const isFocused = useIsFocused();
  return <PostRequestModal isLoading={useAppSelector(isOrderRunningSelector) && isFocused} />;
}
