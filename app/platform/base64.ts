/** Encodes with the standard alphabet and "=" padding. */
export const bytesToBase64 = (bytes: Uint8Array): string =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

export const base64ToBytes = (base64: string): Uint8Array =>
  Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));

/** Encodes the text's UTF-8 bytes. */
export const textToBase64 = (text: string): string => bytesToBase64(new TextEncoder().encode(text));
