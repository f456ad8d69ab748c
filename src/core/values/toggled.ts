/** Removes the item, or appends it: the list keeps the order of the taps. */
export function toggled<Item>(items: readonly Item[], item: Item, keyOf: (item: Item) => unknown = (same) => same) {
  const others = items.filter((other) => keyOf(other) !== keyOf(item));
  return others.length < items.length ? others : [...items, item];
}
