/** The page's query, which configures the simulated phone: `?os=android`. */
const query = new URLSearchParams(globalThis.location?.search);

export const pageParam = (name: string): string | undefined => query.get(name) || undefined;

export const pageParams = (name: string): string[] => query.getAll(name);
