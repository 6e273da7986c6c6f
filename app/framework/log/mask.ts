import { messageOf } from '../exceptions';

export type Masks = readonly RegExp[];

export const MASK = '***';

const matches = (masks: Masks, key: string) => masks.some((mask) => mask.test(key));

/** JSON.stringify's replacer: hides what stands under a masked key, and leaves out what was written before. */
function maskingReplacer(masks: Masks, replacement: string) {
  const met = new Set<object>();
  return (key: string, value: unknown): unknown => {
    if (typeof value === 'object' && value !== null) {
      if (met.has(value)) {
        return undefined;
      }
      met.add(value);
    }
    if (matches(masks, key)) {
      return replacement;
    }
    return typeof value === 'string' ? maskText(value, masks, replacement) : value;
  };
}

function maskJsonText(text: string, masks: Masks, replacement: string): string {
  try {
    const value: unknown = JSON.parse(text);
    const masked = JSON.stringify(value, maskingReplacer(masks, replacement));
    return masked === JSON.stringify(value) ? text : masked;
  } catch {
    return text;
  }
}

/** Texts carry keys too: a request's body as JSON, an address with a query. */
export function maskText(text: string, masks: Masks, replacement: string): string {
  const masked = /^\s*[[{]/.test(text) ? maskJsonText(text, masks, replacement) : text;
  return masked.replace(/([?&])([^=&#?\s]+)=[^&#\s"']*/g, (pair, separator: string, key: string) =>
    matches(masks, key) ? `${separator}${key}=${replacement}` : pair,
  );
}

const isUiEvent = (value: unknown) =>
  typeof value === 'object' && value !== null && 'target' in value && 'currentTarget' in value;

/** The values as JSON text, or nothing when only callbacks, symbols and UI events are given. */
export function stringifyWithMask(
  masks: Masks,
  replacement: string,
  ...values: readonly unknown[]
): string | undefined {
  const data = values.filter(
    (value) => typeof value !== 'function' && typeof value !== 'symbol' && !isUiEvent(value),
  );
  if (data.length === 0) {
    return undefined;
  }
  try {
    return JSON.stringify(data.length === 1 ? data[0] : data, maskingReplacer(masks, replacement));
  } catch (error) {
    return `ERR# ${messageOf(error)}`;
  }
}
