/*
 * Decides what the user sees and what is logged when an exception reaches the top of the app.
 * `onError` picks a branch by the exception's class. API errors are then sorted by code: a few get
 * a special answer and end there, and the rest fall through to a general toast and log record.
 * Network errors are logged in each case, but the toast depends on the app's state and on whether
 * the page still waits for the call. In the QA environments the general branches also raise an
 * alert with the details.
 */
import { ActionSheet } from '@/component';
import {
  actionsOf,
  APIException,
  getRootState,
  dispatch,
  type Exception,
  logger,
  NetworkConnectionException,
  type Operation,
  ScriptException,
} from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { showAlert } from '@/platform/native/systemAlert';
import { ErrorCode } from '@/service/ErrorCode';
import {
  APIException as BackendAPIException,
  NetworkConnectionException as BackendConnectionException,
} from '@/service/exceptions';
import { logNetworkError } from '@/service/logNetworkError';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { NoRegionException } from '@/service/NoRegionException';
import { REQUEST_ID } from '@/service/requestHeaders';
import { responseErrorCode } from '@/service/responseErrorCode';
import { PromptConfig } from '@/shared/PromptConfig';

const LOCAL_TIME_DIFFERS = 'Local time does not match. Please update time settings and refresh page.';

/**
 * Reads the environment at each call, so a change of `appConfig.env` takes effect at once; the
 * tests rely on this.
 */
const showsAlerts = () => appConfig.env === 'QA' || appConfig.env === 'QA-BETA';

/**
 * The last argument is the test ID by which the tests find the toast.
 */
const showToast = (text: string) => Navigation.message(text, undefined, undefined, 'error_message');

/**
 * Every field is optional because `callOf` returns an empty object for exceptions of other
 * classes, so each reader needs its own fallback.
 */
interface FailedCall {
  readonly action?: string;
  readonly elapsedTime?: number;
  readonly requestId?: string;
  readonly isAwaited?: boolean;
}

/** Only exceptions from the API client carry the details of the failed call. */
const callOf = (exception: Exception): FailedCall =>
  exception instanceof BackendAPIException || exception instanceof BackendConnectionException
    ? exception
    : {};

/** Whoever has left the page that a load was for isn't told that it has failed. */
const isAwaited = (exception: Exception) => callOf(exception).isAwaited ?? true;

const details = (exception: Exception) => ({
  errorObject: JSON.stringify(exception),
  [REQUEST_ID]: callOf(exception).requestId,
});

/**
 * The flag is cleared whichever tab is open, but only someone on the Yarrowby tab is moved. The
 * dispatch comes first, so the page that opens next finds the flag already down.
 */
function leaveSubscription(): void {
  dispatch(actionsOf('profile').updateSubscribeFlag(false));
  if (Navigation.getCurrentTab()?.name === TabsType.Yarrowby) {
    Navigation.switchToHomepage({ routeName: TabsType.Yarrowby, params: { pageSource: 'Message Hopup' } });
  }
}

function showOutOfServiceAreaSheet(): void {
  // Used for the button and for dismissal alike, so closing the sheet also leads to the address
  // list.
  const chooseAddress = () => Navigation.switch('AddressList', { source: 'Default' });
  Navigation.modalV2(
    ActionSheet,
    {
      title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
      description: PromptConfig.OUT_OF_SERVICE_AREA_DESCRIPTION,
      primaryText: PromptConfig.OUT_OF_SERVICE_AREA_PRIMARY_TEXT,
      onPrimaryPress: chooseAddress,
      pageTestID: 'UNSERVED_AREA_HOPUP',
    },
    {
      onDismiss: chooseAddress,
      // Returning to the address list closes the sheet too.
      ignoreGoBack: Navigation.isInStack('AddressList'),
    },
  );
}

function reportAPIError(exception: APIException): void {
  const { errorCode, message, requestURL, statusCode } = exception;
  // An error can carry two codes, its own and one in the response. With A and B respectively, the
  // alert shows B while the log record gets A; if both are missing, the log says UNKNOWN_ERROR.
  const code = responseErrorCode(exception);
  if (showsAlerts()) {
    const lines = [
      `Error Code: ${code ?? errorCode}`,
      `Status code: ${statusCode}`,
      `URL: ${requestURL}`,
      `Message: ${message}`,
    ];
    showAlert('API ERROR', lines.join('\n'));
  }
  const isBusy = statusCode === ErrorCode.INTERNAL_SERVER_ERROR;
  // Only the toast depends on the page still waiting; the record below is written regardless.
  if (isAwaited(exception)) showToast(isBusy ? PromptConfig.INTERNAL_ERROR : PromptConfig.UNKNOWN_ERROR);
  logger.error({
    elapsedTime: callOf(exception).elapsedTime ?? 0,
    action: callOf(exception).action,
    errorCode: errorCode ?? code ?? 'UNKNOWN_ERROR',
    errorMessage: message,
    info: details(exception),
  });
}

function handleAPIError(exception: APIException): void {
  const { errorCode } = exception;
  const code = responseErrorCode(exception);
  // Has to come before the check for UNAUTHORIZED_ERROR. A wrong clock arrives with that same
  // error code and INVALID_TIMESTAMP only in the response, so in the other order it would end in
  // silence.
  if (code === ErrorCode.INVALID_TIMESTAMP) {
    showToast(LOCAL_TIME_DIFFERS);
    return;
  }
  if (errorCode === ErrorCode.UNAUTHORIZED_ERROR) {
    return;
  }
  // Both conditions are needed: a NOT_FOUND from another call, or one without an action, goes on
  // to the general report.
  if (errorCode === ErrorCode.NOT_FOUND && callOf(exception).action?.includes('yarrowby/subscription')) {
    leaveSubscription();
    return;
  }
  // The code may sit in either place, so both are checked. No log record is written, even when the
  // sheet is held back.
  if (errorCode === ErrorCode.OUT_OF_SERVICE_AREA || code === ErrorCode.OUT_OF_SERVICE_AREA) {
    if (isAwaited(exception)) showOutOfServiceAreaSheet();
    return;
  }
  reportAPIError(exception);
}

function handleNetworkError(exception: NetworkConnectionException): void {
  const { message, requestURL } = exception;
  if (showsAlerts()) {
    showAlert('NETWORK ERROR', `url is ${requestURL}\nmessage is ${message}`);
  }
  logNetworkError(exception);
  // While `main` has no state yet, the flag reads as undefined and the toast is shown.
  if (!getRootState().app.main?.fromBackend5s && isAwaited(exception)) {
    showToast(PromptConfig.NETWORK_ERROR);
  }
}

/**
 * Shows no toast: outside the QA environments the log record is the only trace of such an error.
 */
function reportUnknownError(exception: Exception): void {
  if (showsAlerts()) {
    showAlert(`UNKNOWN ERROR: ${JSON.stringify(exception)}`, '');
  }
  logger.error({
    elapsedTime: 0,
    action: 'UNKNOWN_ACTION',
    errorCode: 'UNKNOWN_ERROR',
    errorMessage: exception.message,
    info: details(exception),
  });
}

/** Handles every error that no feature has handled, with at most one toast or hop-up and one log record. */
export class ErrorHandler {
  *onError(exception: Exception): Operation<void> {
    // Backend exceptions take these first two branches as well, as the tests show, and `callOf`
    // later recovers their extra fields.
    if (exception instanceof APIException) {
      handleAPIError(exception);
    } else if (exception instanceof NetworkConnectionException) {
      handleNetworkError(exception);
    } else if (exception instanceof NoRegionException) {
      // Ends with the toast; nothing is logged on this path.
      showToast(PromptConfig.MAPBOX_API_ERROR);
    } else if (!(exception instanceof ScriptException)) {
      // A `ScriptException` matches no branch and leaves neither a toast nor a record here.
      reportUnknownError(exception);
    }
  }
}
