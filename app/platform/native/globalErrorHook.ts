export type GlobalErrorHandler = (error: unknown, isFatal: boolean) => void;

interface ScriptEngine {
  enablePromiseRejectionTracker?(options: {
    readonly allRejections: boolean;
    readonly onUnhandled: (id: number, error: unknown) => void;
  }): void;
}

/** Replaces the phone's own handler, which would crash the app and ignore rejected promises. */
export function setGlobalErrorHandler(handler: GlobalErrorHandler): void {
  ErrorUtils.setGlobalHandler((error, isFatal) => handler(error, isFatal ?? false));
  const engine: ScriptEngine | null = HermesInternal;
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => handler(error, false),
  });
}
