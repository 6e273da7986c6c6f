/** Carries a message and no stack: most of these report what a server answered, not a fault in the program. */
export class Exception {
  constructor(readonly message: string) {}
}

/** The server answered with an error. */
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

/** No usable answer came. */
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
export function messageOf(failure: unknown): string {
  if (typeof failure !== 'object' || failure === null) {
    return String(failure);
  }
  return 'message' in failure ? String(failure.message) : '[Unknown]';
}

export function errorToException(failure: unknown): Exception {
  return failure instanceof Exception ? failure : new ScriptException(messageOf(failure), failure);
}
