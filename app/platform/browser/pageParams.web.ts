/** What the page's address asks of the phone that the browser plays, such as `?os=android`. */
const wishes = new URLSearchParams(globalThis.location?.search);

export const pageParam = (name: string): string | undefined => wishes.get(name) || undefined;

export const pageParams = (name: string): string[] => wishes.getAll(name);
