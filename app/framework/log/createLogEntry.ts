/*
 * Builds one log record from a caller's input, the result given for it and the context that goes
 * with every record. Missing values are left out, and operations in the context run at that
 * moment, so each record carries the facts of its own time. Texts of the info and the error
 * message are masked and then cut to a length.
 */
import { uuid } from '@/platform/uuid';
import { errorToException } from '../exceptions';
import type { LogEntry, LogInput, LogResult } from './LogEntry';
import { MASK, maskText, type Masks } from './mask';

/** A fact that goes with every record: a text, or an operation that looks it up each time. */
type ContextValue = string | (() => unknown);
export type LogContext = Readonly<Record<string, ContextValue>>;

const LONGEST_TEXT = 1000;
const LONGEST_INFO = 500;
const LONGEST_DUMP = 500_000;
const DUMPS: readonly string[] = ['app_state', 'stacktrace', 'extra_stacktrace'];

function contextValue(value: ContextValue): unknown {
  if (typeof value === 'string') {
    return value.slice(0, LONGEST_TEXT);
  }
  // An operation that throws costs only its own fact: the record is still made, with a text such
  // as `ERR# off` in that place.
  try {
    return value();
  } catch (error) {
    return `ERR# ${errorToException(error).message}`;
  }
}

function infoText(key: string, text: string, masks: Masks): string {
  // The app state is large, and was masked when it was written as text.
  const masked = key === 'app_state' ? text : maskText(text, masks, MASK);
  // The cut comes after the masking. JSON text that is cut short no longer parses, and maskText
  // would then leave the values under its keys readable.
  return masked.slice(0, DUMPS.includes(key) ? LONGEST_DUMP : LONGEST_INFO);
}

function mapPresent<Value, Result>(
  record: Readonly<Record<string, Value | null | undefined>> = {},
  map: (value: Value, key: string) => Result,
): Record<string, Result> {
  // Only null and undefined are dropped, so a stat of 0 stays in the record.
  return Object.fromEntries(
    Object.entries(record).flatMap(([key, value]) => (value == null ? [] : [[key, map(value, key)]])),
  );
}

export function createLogEntry(
  result: LogResult,
  input: LogInput,
  context: LogContext,
  masks: Masks,
): LogEntry {
  const { action, elapsedTime = 0, info, stats, errorMessage } = input;
  return {
    _id: uuid(),
    date: new Date(),
    action,
    elapsedTime,
    result,
    context: mapPresent(context, contextValue),
    info: mapPresent(info, (text, key) => infoText(key, text, masks)),
    stats: mapPresent(stats, (value) => value),
    ...('errorCode' in input && { errorCode: input.errorCode }),
    ...(errorMessage && { errorMessage: maskText(errorMessage, masks, MASK).slice(0, LONGEST_TEXT) }),
  };
}
