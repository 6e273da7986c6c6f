export type GlobalErrorHandler = (failure: unknown, isFatal: boolean) => void;

interface ScriptEngine {
  enablePromiseRejectionTracker?(options: {
    readonly allRejections: boolean;
    readonly onUnhandled: (id: number, failure: unknown) => void;
  }): void;
}

/** Takes the place of the phone's own handler, which would end the app and pass over rejected promises. */
export function setGlobalErrorHandler(handler: GlobalErrorHandler): void {
  ErrorUtils.setGlobalHandler((failure, isFatal) => handler(failure, isFatal ?? false));
  const engine: ScriptEngine | null = HermesInternal;
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, failure) => handler(failure, false),
  });
}
