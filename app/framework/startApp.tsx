/*
 * Brings the app up in order: error handling, then the log queue with its endless upload, then a
 * root component that shows nothing until `beforeRendering` has settled. The parts work together
 * through the shared `app`, which holds the store, the error handler and the logger's
 * configuration. Records leave in a steady rhythm, and also when the app goes out of the
 * foreground.
 */
import { useEffect, useState, type ComponentType } from 'react';
import { Provider } from 'react-redux';
import { registerRootComponent } from '@/platform/native/appRegistry';
import { setGlobalErrorHandler } from '@/platform/native/globalErrorHook';
import type { Subscription } from '@/platform/Subscription';
import { app, captureError, logger } from './app';
import { call, delay, type Operation } from './effects';
import { ErrorBoundary } from './ErrorBoundary';
import type { Exception } from './exceptions';
import { watchForeground } from './lifecycle/foreground';
import type { LoggerConfig } from './log/LoggerImpl';
import { PersistInstanceImpl } from './log/PersistInstanceImpl';
import { sendEventLogs } from './log/sendEventLogs';

interface ErrorListener {
  onError(exception: Exception): Operation<unknown>;
}

interface AppOptions {
  readonly registeredAppName: string;
  readonly componentType: ComponentType;
  readonly errorListener: ErrorListener;
  /** The app isn't rendered until this has finished. */
  readonly beforeRendering?: () => Promise<void>;
  readonly loggerConfig?: LoggerConfig;
}

const GLOBAL_ERROR = '@@framework/global';
const UPLOAD_PERIOD = 15_000;

function setupGlobalErrorHandler(listener: ErrorListener): void {
  app.errorHandler = (exception) => listener.onError(exception);
  setGlobalErrorHandler((error, isFatal) => {
    captureError(error, GLOBAL_ERROR, isFatal ? { severity: 'fatal' } : {});
  });
}

function* uploadForever() {
  while (true) {
    // The pause counts from the end of the upload before. If that one takes its full 30 s, the
    // next begins 45 s after it began.
    yield delay(UPLOAD_PERIOD);
    yield* call(sendEventLogs);
  }
}

function runBackgroundLoop(loggerConfig: LoggerConfig | null): void {
  // Written even without a logger configuration; the record then just waits in the queue.
  logger.info({ action: '@@ENTER' });
  if (loggerConfig?.persist) {
    logger.persist(loggerConfig.customPersistInstance ?? new PersistInstanceImpl());
  }
  // Until this is set, sendEventLogs returns without collecting anything. With null it stays that
  // way, and the loop runs without effect.
  app.loggerConfig = loggerConfig;
  app.taskRunner.run(uploadForever);
}

function logForegroundChanges(): Subscription {
  return watchForeground({
    onActive: (prevState) => logger.info({ action: '@@ACTIVE', info: { prevState } }),
    onInactive: (nextState) => {
      logger.info({ action: '@@INACTIVE', info: { nextState } });
      // Doesn't wait for the next round of the loop, since timers may stand still while the app is
      // in the background.
      void sendEventLogs();
    },
  });
}

function renderRoot(name: string, Root: ComponentType, beforeRendering?: () => Promise<void>): void {
  function WrappedAppComponent() {
    const [isInitialized, setInitialized] = useState(false);

    useEffect(() => {
      // A failed step must not leave the app on an empty screen for good.
      const prepare = async () => beforeRendering?.();
      // `prepare` is async, so a missing step, a rejected promise and an error thrown at once all
      // pass through this one chain. `catch` must come before `then`: it logs the failure and lets
      // the chain go on to the first render.
      void prepare()
        .catch((error: unknown) => captureError(error, GLOBAL_ERROR))
        .then(() => setInitialized(true));
    }, []);

    useEffect(() => {
      // Watching begins only after preparation, so changes during the start aren't logged. The
      // effect runs again when `isInitialized` turns true, and its cleanup ends the watch on
      // unmounting.
      const subscription = isInitialized ? logForegroundChanges() : undefined;
      return () => subscription?.remove();
    }, [isInitialized]);

    return (
      isInitialized && (
        <Provider store={app.store}>
          <ErrorBoundary>
            <Root />
          </ErrorBoundary>
        </Provider>
      )
    );
  }
  registerRootComponent(name, WrappedAppComponent);
}

/** Switches the framework on and renders the app as soon as `beforeRendering` has ended. */
export function startApp(options: AppOptions): void {
  // Comes first, so that an error in the next two steps already finds the handlers in place.
  setupGlobalErrorHandler(options.errorListener);
  runBackgroundLoop(options.loggerConfig ?? null);
  renderRoot(options.registeredAppName, options.componentType, options.beforeRendering);
}
