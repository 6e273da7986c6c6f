import { applyMiddleware, legacy_createStore as createStore, type Reducer, type Store } from 'redux';
import createSagaMiddleware, { type SagaMiddleware } from 'redux-saga';
import { setContext, spawn, take } from 'redux-saga/effects';
import type { Action, OperationAction } from './actions';
import type { Operation } from './effects';
import { errorToException, type Exception } from './exceptions';
import { LoggerImpl, type LoggerConfig } from './log/LoggerImpl';
import { MASK, stringifyWithMask } from './log/mask';
import type { RootState } from './modules';
import { rootReducer } from './reducer';

/** What decorators note on an operation for the framework to read. */
interface OperationMarks {
  /** On `onTick`: its period in seconds. */
  tickInterval?: number;
  /** The arguments are secrets without a key that could be masked. */
  secretPayload?: boolean;
}

export type ActionHandler = ((...args: never[]) => unknown) & OperationMarks;

type ErrorSink = (exception: Exception) => Operation<unknown>;

export interface App {
  readonly store: Store<RootState, Action>;
  readonly taskRunner: SagaMiddleware;
  readonly actionHandlers: Map<string, ActionHandler>;
  /** What loads each declared module, by its state name. */
  readonly moduleFiles: Map<string, () => unknown>;
  /** Of the modules that have registered so far. */
  readonly initialStates: Map<string, object>;
  readonly logger: LoggerImpl;
  loggerConfig: LoggerConfig | null;
  errorHandler: ErrorSink;
}

interface ErrorExtras {
  readonly actionPayload?: string;
  readonly severity?: 'fatal';
  readonly extraStacktrace?: string;
}

const DETACHED_TASK = '@@framework/detached-saga';
const ERROR_HANDLER = '@@framework/error-handler';

function createApp(): App {
  const taskRunner = createSagaMiddleware({
    onError: (error, { sagaStack }) => {
      captureError(error, DETACHED_TASK, { extraStacktrace: sagaStack });
    },
  });
  // The reducer knows branches only as records by name.
  const reducer = rootReducer() as unknown as Reducer<RootState, Action>;
  const store = createStore(reducer, applyMiddleware(taskRunner));
  return {
    store,
    taskRunner,
    actionHandlers: new Map(),
    moduleFiles: new Map(),
    initialStates: new Map(),
    logger: new LoggerImpl({
      maskedKeywords: () => app.loggerConfig?.maskedKeywords ?? [],
      appState: () => store.getState().app,
    }),
    loggerConfig: null,
    errorHandler: function* ignore() {},
  };
}

/** Turns any error into one log record and hands it to the app's error listener. */
export function captureError(error: unknown, label: string, extras?: ErrorExtras): Exception {
  const exception = logError(error, label, extras);
  app.taskRunner.run(reportException, exception);
  return exception;
}

function logError(error: unknown, label: string, extras: ErrorExtras = {}): Exception {
  const exception = errorToException(error);
  const { extraStacktrace, ...info } = extras;
  const stacktrace = error instanceof Error ? error.stack : undefined;
  app.logger.exception(exception, { ...info, stacktrace, extra_stacktrace: extraStacktrace }, label);
  return exception;
}

/** An error of the listener itself is only logged, since reporting it would call the listener again. */
function* reportException(exception: Exception) {
  try {
    yield app.errorHandler(exception);
  } catch (error) {
    app.logger.exception(errorToException(error), {}, ERROR_HANDLER);
  }
}

export function payloadText(args: readonly unknown[], { secretPayload }: OperationMarks): string {
  return secretPayload
    ? MASK
    : (stringifyWithMask(app.loggerConfig?.maskedKeywords ?? [], MASK, ...args) ?? '[No Parameter]');
}

const isOperation = (running: unknown): running is Operation<unknown> =>
  typeof running === 'object' && running !== null && 'next' in running;

const executeWith = (capture: (...failure: Parameters<typeof captureError>) => void) =>
  function* execute(type: string, handler: ActionHandler, ...args: readonly unknown[]) {
    try {
      const running = handler(...(args as never[]));
      // Delegating to a generator costs half as much as letting the task runner start another task for it.
      if (isOperation(running)) {
        yield* running;
      } else {
        yield running;
      }
    } catch (error) {
      capture(error, type, { actionPayload: payloadText(args, handler) });
    }
  };

/** Runs an operation to its end; its error is captured and goes no further. */
export const executeAction = executeWith(captureError);

const executeSilently = (onError: (exception: Exception) => void) =>
  function* execute(...operation: Parameters<typeof executeAction>) {
    yield setContext({ isSilent: true });
    yield* executeWith((...failure) => onError(logError(...failure)))(...operation);
  };

const isOperationAction = (action: Action): action is OperationAction =>
  'payload' in action && Array.isArray(action.payload);

/** Loads a declared module's file, which registers it. */
export function loadModule(name: string): void {
  if (!app.initialStates.has(name)) {
    app.moduleFiles.get(name)?.();
  }
}

/** For an action that has no handler yet. A file that fails to load must not end the dispatching. */
function loadHandler(type: string): ActionHandler | undefined {
  const [module = ''] = type.split('/');
  try {
    loadModule(module);
  } catch (error) {
    captureError(error, type);
  }
  const handler = app.actionHandlers.get(type);
  if (__DEV__ && !handler && (app.initialStates.has(module) || app.moduleFiles.size > 0)) {
    // oxlint-disable-next-line no-console -- tests and journeys fail on this message
    console.error(`Unhandled action: ${type}. Is its module named in app/shell/modules.ts?`);
  }
  return handler;
}

function* dispatchActions() {
  while (true) {
    const { type, payload, onError } = (yield take(isOperationAction)) as OperationAction;
    const handler = app.actionHandlers.get(type) ?? loadHandler(type);
    if (handler) {
      yield spawn(onError ? executeSilently(onError) : executeAction, type, handler, ...payload);
    }
  }
}

export const app = createApp();
export const { logger } = app;
app.taskRunner.run(dispatchActions);
