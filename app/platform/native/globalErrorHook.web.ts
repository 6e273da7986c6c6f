/*
 * Passes the page's uncaught errors and rejected promises to the handler that was set last; until
 * one is set, they are dropped.
 */
import type { GlobalErrorHandler } from './globalErrorHook';

let handle: GlobalErrorHandler | undefined;

/** Lets tests simulate an uncaught error. */
export function reportGlobalError(error: unknown, isFatal = false): void {
  handle?.(error, isFatal);
}

export function setGlobalErrorHandler(handler: GlobalErrorHandler): void {
  handle = handler;
}

if (typeof globalThis.document !== 'undefined') {
  // Where the event carries no error object, its message is reported.
  window.addEventListener('error', (event) => reportGlobalError(event.error ?? event.message));
  window.addEventListener('unhandledrejection', (event) => reportGlobalError(event.reason));
}
