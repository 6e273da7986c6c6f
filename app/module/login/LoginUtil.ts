/** Of a code that the backend sends to a phone. */
export const CODE_LENGTH = 6;

/** The code after its field's text has changed: a digit typed after the last one takes its place. */
export function nextCode(code: string, text: string): string {
  if (!/^\d*$/.test(text)) return code;
  return text.length > CODE_LENGTH ? text.slice(0, CODE_LENGTH - 1) + text.slice(CODE_LENGTH) : text;
}
