import { useEffect, useState } from 'react';

export const PAGE_SIZE = 10;
const PAGE_DELAY = 500;

interface Paging<Item> {
  items: readonly Item[];
  count: number;
  isAtEnd: boolean;
}

function carryOver<Item>(before: Paging<Item>, items: readonly Item[], keyOf?: (item: Item) => unknown): Paging<Item> {
  // React Native reports the end only once for each content length. A new first page is as long as the old one, so the
  // report about the old one counts for the new one too.
  if (!keyOf) return { items, count: PAGE_SIZE, isAtEnd: before.isAtEnd && before.count === PAGE_SIZE };

  const shown = new Set(before.items.slice(0, before.count).map(keyOf));
  const count = Math.max(before.count, items.findLastIndex(item => shown.has(keyOf(item))) + 1);
  return { ...before, items, count };
}

/** Shows a list page by page. A new list starts at its first page, but with `keyOf` the rows already shown stay. */
export function usePages<Item>(items: readonly Item[], keyOf?: (item: Item) => unknown) {
  const [paging, setPaging] = useState<Paging<Item>>({ items, count: PAGE_SIZE, isAtEnd: false });
  const { count, isAtEnd } = paging;
  if (paging.items !== items) setPaging(carryOver(paging, items, keyOf));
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
