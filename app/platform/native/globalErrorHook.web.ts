import type { GlobalErrorHandler } from './globalErrorHook';

let handle: GlobalErrorHandler | undefined;

/** Tests let a failure escape with this. */
export function reportGlobalError(failure: unknown, isFatal = false): void {
  handle?.(failure, isFatal);
}

export function setGlobalErrorHandler(handler: GlobalErrorHandler): void {
  handle = handler;
}

if (typeof globalThis.document !== 'undefined') {
  window.addEventListener('error', (event) => reportGlobalError(event.error ?? event.message));
  window.addEventListener('unhandledrejection', (event) => reportGlobalError(event.reason));
}
