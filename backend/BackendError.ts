import { randomUUID } from 'node:crypto';

/** Only these become the HTTP status; every other error is a business error in the body of a 200 response. */
const ownHttpStatus = [401, 404, 501];

/** Thrown by a route or a check to reject the request with one of the app's error codes. */
export class BackendError extends Error {
  constructor(
    readonly code: string,
    message = code,
    readonly status = 400,
  ) {
    super(message);
  }

  get httpStatus(): number {
    return ownHttpStatus.includes(this.status) ? this.status : 200;
  }

  get body() {
    return {
      id: randomUUID(),
      status_code: this.status,
      error_code: this.code,
      error_message: this.message,
      message: this.message,
    };
  }
}
