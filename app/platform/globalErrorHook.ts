export type GlobalErrorHandler = (failure: unknown, isFatal: boolean) => void;

/** Takes the place of the phone's own handler, which would end the app. */
export function setGlobalErrorHandler(handler: GlobalErrorHandler): void {
  ErrorUtils.setGlobalHandler((failure, isFatal) => handler(failure, isFatal ?? false));
}
