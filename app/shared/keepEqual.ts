type Fields = Readonly<Record<string, unknown>>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function keepEntries(former: readonly unknown[], list: readonly unknown[]): readonly unknown[] {
  const kept = list.map((entry, index) => keepEqual(former[index], entry));
  const isSame = former.length === kept.length && kept.every((entry, index) => entry === former[index]);
  return isSame ? former : kept;
}

function keepFields(former: Fields, record: Fields): Fields {
  const kept = Object.entries(record).map(([name, field]) => [name, keepEqual(former[name], field)] as const);
  const isSame =
    Object.keys(former).length === kept.length &&
    kept.every(([name, field]) => name in former && field === former[name]);
  return isSame ? former : Object.fromEntries(kept);
}

/**
 * A reloaded value in which each part that equals its former self is the former one, so that what shows only such
 * parts isn't rendered again: `this.setState({ data: keepEqual(this.state.data, response) })`.
 */
export function keepEqual<Value>(former: unknown, value: Value): Value {
  if (value === former) return value;
  let kept: unknown = value;
  if (Array.isArray(value) && Array.isArray(former)) kept = keepEntries(former, value);
  else if (isRecord(value) && isRecord(former)) kept = keepFields(former, value);
  else if (value instanceof Date && former instanceof Date && +value === +former) kept = former;
  return kept as Value;
}
