/** Removes the item, or appends it: the list keeps the order of the taps. */
export const toggled = <Item>(items: readonly Item[], item: Item) =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item];
