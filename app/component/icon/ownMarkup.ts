/** Looks up a name from outside data among the table's own keys only, so "constructor" finds nothing. */
export const ownMarkup = (table: Readonly<Record<string, string>>, name = '') =>
  Object.hasOwn(table, name) ? table[name] : undefined;
