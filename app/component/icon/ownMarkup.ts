/** Looks a name that came with data up among the table's own keys: "constructor" finds nothing. */
export const ownMarkup = (table: Readonly<Record<string, string>>, name = '') =>
  Object.hasOwn(table, name) ? table[name] : undefined;
