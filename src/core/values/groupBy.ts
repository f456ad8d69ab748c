/**
 * Groups rows by a key. The groups keep the order of their first rows, except that whole-number keys come first,
 * ascending: sizes "32", "28", "XL", "30" become 28, 30, 32, XL. That is an object's key order, and not a `Map`'s.
 */
export function groupBy<Row>(rows: readonly Row[], keyOf: (row: Row) => string | number) {
  // No prototype, because keys come from the backend and one may be "constructor".
  const groups: Record<string, [Row, ...Row[]]> = Object.create(null);
  for (const row of rows) {
    const key = keyOf(row);
    const group = groups[key];
    if (group) group.push(row);
    else groups[key] = [row];
  }
  return groups;
}
