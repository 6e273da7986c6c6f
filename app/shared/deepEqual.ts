/**
 * Compares two values by content: identity settles it first, then the kind of object picks a
 * helper, and lists, map values and record fields go back through `deepEqual`. Primitives need
 * strict equality, so 1 differs from '1' and NaN from itself. The data must be free of cycles,
 * because visited pairs are not remembered.
 */
const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

const areEqualLists = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.length === b.length && a.every((value, index) => deepEqual(value, b[index]));

const areEqualMaps = (a: ReadonlyMap<unknown, unknown>, b: ReadonlyMap<unknown, unknown>): boolean =>
  a.size === b.size && [...a].every(([key, value]) => b.has(key) && deepEqual(value, b.get(key)));

/** Members of sets are compared by identity. */
const areEqualSets = (a: ReadonlySet<unknown>, b: ReadonlySet<unknown>): boolean =>
  a.size === b.size && [...a].every((value) => b.has(value));

/**
 * Field order plays no part. The key check tells { a: undefined } from { b: undefined }, whose
 * sizes and looked-up values agree.
 */
function areEqualRecords(a: object, b: object): boolean {
  const entries = Object.entries(a);
  const others = new Map(Object.entries(b));
  return (
    entries.length === others.size &&
    entries.every(([key, value]) => others.has(key) && deepEqual(value, others.get(key)))
  );
}

export function deepEqual(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (!isObject(a) || !isObject(b)) return false;
  if (a instanceof Date && b instanceof Date) return a.getTime() === b.getTime();
  if (a instanceof RegExp && b instanceof RegExp) return a.source === b.source && a.flags === b.flags;
  if (Array.isArray(a) && Array.isArray(b)) return areEqualLists(a, b);
  if (a instanceof Map && b instanceof Map) return areEqualMaps(a, b);
  if (a instanceof Set && b instanceof Set) return areEqualSets(a, b);
  return areEqualRecords(a, b);
}
