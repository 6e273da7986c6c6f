import { APIException, NetworkConnectionException, type Exception } from '../exceptions';
import type { LogInput, LogResult } from './LogEntry';

interface Description {
  readonly result: LogResult;
  readonly errorCode: string;
  readonly info: LogInput['info'];
}

function describeAnswer({
  requestURL,
  responseData,
  errorId,
  errorCode,
  statusCode,
}: APIException): Description {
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

/** How grave a failure is and what it tells. An error answer is the server's affair, unless it refused our input. */
export function describeException(exception: Exception): Description {
  if (exception instanceof NetworkConnectionException) {
    return {
      result: 'WARN',
      errorCode: 'NETWORK_FAILURE',
      info: { api_url: exception.requestURL, original_message: exception.originalErrorMessage },
    };
  }
  return exception instanceof APIException
    ? describeAnswer(exception)
    : { result: 'ERROR', errorCode: 'PROGRAM_ERROR', info: {} };
}
