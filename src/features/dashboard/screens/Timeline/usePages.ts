import { useEffect, useState } from 'react';

export const PAGE_SIZE = 10;
const PAGE_DELAY = 500;

/** Hands a list out page by page. A new list begins at its first page again. */
export function usePages<Item>(items: readonly Item[]) {
  const firstPage = { items, count: PAGE_SIZE, isLoadingMore: false };
  const [paging, setPaging] = useState(firstPage);
  if (paging.items !== items) setPaging(firstPage);
  const { count, isLoadingMore } = paging;

  useEffect(() => {
    if (!isLoadingMore) return;
    const timer = setTimeout(() => setPaging({ items, count: count + PAGE_SIZE, isLoadingMore: false }), PAGE_DELAY);
    return () => clearTimeout(timer);
  }, [items, count, isLoadingMore]);

  function loadMore() {
    if (count < items.length) setPaging({ items, count, isLoadingMore: true });
  }

  return { shown: items.slice(0, count), isLoadingMore, loadMore };
}
