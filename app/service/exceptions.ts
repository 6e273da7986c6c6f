import {
  APIException as BaseAPIException,
  NetworkConnectionException as BaseNetworkConnectionException,
} from '@/framework';

/** What the transport knows of the call that failed. */
interface FailedCall {
  message: string;
  requestURL: string;
  /** The endpoint's label, such as "api:put:/v3/cart/menu-item/:itemId". */
  action: string;
  elapsedTime: number;
  requestId: string;
}

export interface BackendError extends FailedCall {
  statusCode: number;
  responseData: Record<string, unknown>;
  errorId: string | null;
  errorCode: string | null;
}

interface LostConnection extends FailedCall {
  errorObject: object | null;
  statusCode: number | null;
}

/** The backend responded with an error. */
export class APIException extends BaseAPIException {
  readonly action: string;
  readonly elapsedTime: number;
  readonly requestId: string;
  /** False for a load whose page the customer has left meanwhile. */
  isAwaited = true;

  constructor(error: BackendError) {
    const { message, statusCode, requestURL, responseData, errorId, errorCode } = error;
    super(message, statusCode, requestURL, responseData, errorId, errorCode);
    this.action = error.action;
    this.elapsedTime = error.elapsedTime;
    this.requestId = error.requestId;
  }
}

/** No usable response came. */
export class NetworkConnectionException extends BaseNetworkConnectionException {
  readonly action: string;
  readonly elapsedTime: number;
  readonly requestId: string;
  isAwaited = true;
  readonly statusCode: number | null;

  constructor({ message, requestURL, errorObject, ...call }: LostConnection) {
    super(message, requestURL, errorObject === null ? '' : JSON.stringify(errorObject));
    this.action = call.action;
    this.elapsedTime = call.elapsedTime;
    this.requestId = call.requestId;
    this.statusCode = call.statusCode;
  }
}
