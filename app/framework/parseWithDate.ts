const DATE_TIME = /^\d{4}-[01]\d-[0-3]\dT[0-2]\d:[0-5]\d:[0-5]\d(\.\d+)?(Z|[+-][01]\d:[0-5]\d)$/;

function reviveDate(_key: string, value: unknown): unknown {
  if (typeof value !== 'string' || !DATE_TIME.test(value)) {
    return value;
  }
  const date = new Date(value);
  // A text with month 19 matches the pattern too. It stays a text, since an invalid Date would only fail later.
  return Number.isNaN(date.getTime()) ? value : date;
}

export function parseWithDate(text: string): unknown {
  return JSON.parse(text, reviveDate);
}
