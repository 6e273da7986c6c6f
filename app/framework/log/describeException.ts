/*
 * Turns an exception into the result, error code and info of its log record, with one shape for a
 * failed connection, one for an error response and one for everything else. The texts are handed
 * on as they are; createLogEntry masks them when the record is built.
 */
import { APIException, NetworkConnectionException, type Exception } from '../exceptions';
import type { LogInput, LogResult } from './LogEntry';

interface Description {
  readonly result: LogResult;
  readonly errorCode: string;
  readonly info: LogInput['info'];
}

function describeAPIException({
  requestURL,
  responseData,
  errorId,
  errorCode,
  statusCode,
}: APIException): Description {
  // Both conditions must hold: a 400 with the code `OTHER` becomes `API_ERROR_400` and stays a
  // warning.
  const isRejectedInput = statusCode === 400 && errorCode === 'VALIDATION_ERROR';
  return {
    result: isRejectedInput ? 'ERROR' : 'WARN',
    errorCode: isRejectedInput ? 'API_VALIDATION_ERROR' : `API_ERROR_${statusCode}`,
    info: {
      api_url: requestURL,
      api_response: JSON.stringify(responseData),
      api_error_id: errorId,
      api_error_code: errorCode,
    },
  };
}

/** The log level and details of an exception. An error response is only a warning, unless it is a validation error. */
export function describeException(exception: Exception): Description {
  if (exception instanceof NetworkConnectionException) {
    return {
      result: 'WARN',
      errorCode: 'NETWORK_FAILURE',
      info: { api_url: exception.requestURL, original_message: exception.originalErrorMessage },
    };
  }
  // A plain Exception ends in the last case too, as `PROGRAM_ERROR`.
  return exception instanceof APIException
    ? describeAPIException(exception)
    : { result: 'ERROR', errorCode: 'PROGRAM_ERROR', info: {} };
}
