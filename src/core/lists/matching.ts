/** The search of a list that the backend can't search: the rows with a text that contains it, in any case. */
export function matching<Row>(rows: readonly Row[], search: string, textsOf: (row: Row) => string[]) {
  const wanted = search.trim().toLowerCase();
  return rows.filter((row) => textsOf(row).some((text) => text.toLowerCase().includes(wanted)));
}
