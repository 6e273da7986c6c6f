/**
 * Does nothing with the token in a browser, but keeps the signature so that callers can await it
 * as on a phone.
 */
export async function setMapAccessToken(_token: string): Promise<void> {}
