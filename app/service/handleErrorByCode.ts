import { responseErrorCode } from './responseErrorCode';

/** Runs the handler for the backend's error code. Any other error is rethrown, for the app's error handler. */
export function handleErrorByCode(
  error: unknown,
  handlers: { readonly [code: string]: (() => void) | undefined },
): void {
  const handler = handlers[responseErrorCode(error) ?? ''];
  if (!handler) throw error;
  handler();
}
