import type { RootState } from '@/services/store';

/** Nothing while the record is empty. */
export const customerSelector = ({ customer: { data } }: RootState) =>
  Object.keys(data).length > 0 ? data : undefined;
