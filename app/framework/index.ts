export { produce } from 'immer';
export { useSelector } from 'react-redux';
export { useAction, useBinaryAction, useObjectKeyAction, useUnaryAction } from './actionHooks';
export { loadingAction, type Action, type OperationAction } from './actions';
export { frameworkAjax, setRequestHeaderInterceptor, setResponseHeaderInterceptor } from './ajax';
export { logger } from './app';
export { async } from './async';
export { createActionHandlerDecorator } from './decorators/createActionHandlerDecorator';
export { createRegularDecorator } from './decorators/createRegularDecorator';
export { Interval } from './decorators/Interval';
export { Loading } from './decorators/Loading';
export { Log } from './decorators/Log';
export { Mutex } from './decorators/Mutex';
export { RetryOnNetworkConnectionError } from './decorators/RetryOnNetworkConnectionError';
export { SecretPayload } from './decorators/SecretPayload';
export { SilentOnNetworkConnectionError } from './decorators/SilentOnNetworkConnectionError';
export { all, call, delay, fork, put, race, spawn, type Operation } from './effects';
export { ErrorBoundary } from './ErrorBoundary';
export {
  APIException,
  errorToException,
  Exception,
  messageOf,
  NetworkConnectionException,
  ScriptException,
} from './exceptions';
export { useLoadings, useLoadingStatus, useMapLoadings, useModuleState, useStoreState } from './hooks';
export type { LogEntry, LogInput } from './log/LogEntry';
export { sendEventLogs } from './log/sendEventLogs';
export { lastAbsence } from './lifecycle/foreground';
export { Module } from './Module';
export { actionsOf, dispatch, dispatchSilently, getRootState, type RootState } from './modules';
export { parseWithDate } from './parseWithDate';
export { showLoading } from './reducer';
export { declareModules, register } from './register';
export { startApp } from './startApp';
export { uri } from './uri';
export { eitherOf, requestDuring, type Visit, Visits, visitUntil } from './visits';
