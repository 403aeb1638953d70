import { useEffect, useState } from 'react';

export const PAGE_SIZE = 10;
const PAGE_DELAY = 500;

/** Hands a list out page by page. A new list begins at its first page again. */
export function usePages<Item>(items: readonly Item[]) {
  const [paging, setPaging] = useState({ items, count: PAGE_SIZE, isAtEnd: false });
  const { count, isAtEnd } = paging;
  // The toolkit reports the end once for each length. So where one first page replaces another, the report stands.
  if (paging.items !== items) setPaging({ items, count: PAGE_SIZE, isAtEnd: isAtEnd && count === PAGE_SIZE });
  const isLoadingMore = isAtEnd && count < items.length;

  useEffect(() => {
    if (!isLoadingMore) return;
    const timer = setTimeout(() => setPaging({ items, count: count + PAGE_SIZE, isAtEnd: false }), PAGE_DELAY);
    return () => clearTimeout(timer);
  }, [items, count, isLoadingMore]);

  function onEndReached() {
    if (count <= items.length) setPaging({ items, count, isAtEnd: true });
  }

  return { shown: items.slice(0, count), isLoadingMore, onEndReached };
}
