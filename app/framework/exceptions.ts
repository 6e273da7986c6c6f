/** Carries a message and no stack: most of these report a server's response, not a fault in the program. */
export class Exception {
  constructor(readonly message: string) {}
}

/** The server responded with an error. */
export class APIException extends Exception {
  constructor(
    message: string,
    readonly statusCode: number,
    readonly requestURL: string,
    readonly responseData: Readonly<Record<string, unknown>>,
    readonly errorId: string | null,
    readonly errorCode: string | null,
  ) {
    super(message);
  }
}

/** No usable response came. */
export class NetworkConnectionException extends Exception {
  constructor(
    message: string,
    readonly requestURL: string,
    readonly originalErrorMessage = '',
  ) {
    super(message);
  }
}

/** A fault in the program itself. */
export class ScriptException extends Exception {
  constructor(
    message: string,
    readonly originalError: unknown,
  ) {
    super(message);
  }
}

/** Anything can be thrown, also a text or nothing at all. */
export function messageOf(error: unknown): string {
  if (typeof error !== 'object' || error === null) {
    return String(error);
  }
  return 'message' in error ? String(error.message) : '[Unknown]';
}

export function errorToException(error: unknown): Exception {
  return error instanceof Exception ? error : new ScriptException(messageOf(error), error);
}
