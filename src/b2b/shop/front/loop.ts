// A pager loops by having a copy of its last page before the first, and of its first after the last.

export function withWrapAround<Item>(items: readonly Item[]) {
  const loops = items.length > 1;
  const slots = loops ? [...items.slice(-1), ...items, ...items.slice(0, 1)] : items;
  return slots.map((item, slot) => ({ item, slot, isCopy: loops && (slot === 0 || slot > items.length) }));
}

/** The page nearest to a scroll offset. Once the pager has arrived on a copy, it can jump to the original unnoticed. */
export function loopPosition(offset: number, pageWidth: number, count: number) {
  const slot = Math.round(offset / pageWidth);
  const hasArrived = Math.abs(offset - slot * pageWidth) <= 1;
  return { page: (slot - 1 + count) % count, isOnCopy: hasArrived && (slot === 0 || slot > count) };
}
