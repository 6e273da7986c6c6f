/**
 * Builds request addresses: `queryString` turns a record into encoded pairs and `uri` appends
 * them, so `{page: 2, q: null}` on "/orders" gives "/orders?page=2", and a null record leaves the
 * address as it is.
 */
export type QueryRecord = Readonly<Record<string, string | number | boolean | Date | null | undefined>>;

/** Fills the named segments: "/order/:id" with `{id: 7}` gives "/order/7". */
export function urlParams(url: string, pathParams: Readonly<Record<string, string | number>>): string {
  return Object.entries(pathParams).reduce(
    (filled, [name, value]) => filled.replace(`:${name}`, () => encodeURIComponent(value)),
    url,
  );
}

export function queryString(record?: QueryRecord | null): string {
  const entries = Object.entries(record ?? {});
  const pairs = entries.flatMap(([key, value]) => {
    // Loose equality drops null and undefined alike, while 0, false and '' are still sent.
    if (value == null) {
      return [];
    }
    const text = value instanceof Date ? value.toISOString() : encodeURIComponent(value);
    return [`${encodeURIComponent(key)}=${text}`];
  });
  return entries.length === 0 ? '' : `?${pairs.join('&')}`;
}

export function uri(url: string, record?: QueryRecord | null): string {
  return url + queryString(record);
}
