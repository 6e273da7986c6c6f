/**
 * Writes a date through a letter pattern, from either its local or its UTC fields. The two
 * exported functions gather the fields, with months counted from 1, and hand them to one shared
 * writer. Lower-case m stands for the month and upper-case M for the minute.
 */
interface DateFields {
  year: number;
  month: number;
  day: number;
  hour: number;
  minute: number;
  second: number;
  millisecond: number;
}

const RUNS: readonly (readonly [RegExp, keyof DateFields])[] = [
  [/y+/, 'year'],
  [/m+/, 'month'],
  [/d+/, 'day'],
  [/H+/, 'hour'],
  [/M+/, 'minute'],
  [/S+/, 'second'],
  [/MS+/, 'millisecond'],
];

/** Each kind of letter is looked up in the pattern and replaced once, in the order of `RUNS`. */
function writeFields(fields: DateFields, pattern: string): string {
  return RUNS.reduce((text, [letters, field]) => {
    // In HH:MM:SS.MS the minute takes MM and the second SS, which leaves the final MS for the
    // millisecond.
    const run = letters.exec(pattern)?.[0];
    return run === undefined ? text : text.replace(run, writeField(fields[field], field, run.length));
  }, pattern);
}

function writeField(value: number, field: keyof DateFields, length: number): string {
  // A year keeps its last digits, so 2026 gives 26 for yy. Other values are padded but never
  // shortened: for m, 12 stays 12.
  return field === 'year' ? String(value).slice(-length) : String(value).padStart(length, '0');
}

export function writeLocal(date: Date, pattern: string): string {
  return writeFields(
    {
      year: date.getFullYear(),
      month: date.getMonth() + 1,
      day: date.getDate(),
      hour: date.getHours(),
      minute: date.getMinutes(),
      second: date.getSeconds(),
      millisecond: date.getMilliseconds(),
    },
    pattern,
  );
}

export function writeUTC(date: Date, pattern: string): string {
  return writeFields(
    {
      year: date.getUTCFullYear(),
      month: date.getUTCMonth() + 1,
      day: date.getUTCDate(),
      hour: date.getUTCHours(),
      minute: date.getUTCMinutes(),
      second: date.getUTCSeconds(),
      millisecond: date.getUTCMilliseconds(),
    },
    pattern,
  );
}
