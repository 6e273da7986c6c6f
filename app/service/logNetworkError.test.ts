/*
 * Checks which level and error code a connection error gets in the log: a 502 is an error, while a
 * timeout and a failed fetch, both without a status, are warnings. Each row goes through the real
 * logger and is read back as the newest collected record.
 */
import { logger } from '@/framework';
import { NetworkConnectionException } from './exceptions';
import { logNetworkError } from './logNetworkError';

test.each([
  {
    statusCode: 502,
    message: 'gateway error (502)',
    written: { result: 'ERROR', errorCode: 'NETWORK_FAILURE' },
  },
  {
    statusCode: null,
    message: 'APP_FORCE_TIMEOUT',
    written: { result: 'WARN', errorCode: 'APP_FORCE_TIMEOUT' },
  },
  { statusCode: null, message: 'fetch failed', written: { result: 'WARN', errorCode: 'NETWORK_FAILURE' } },
])('"$message" is logged as $written', ({ statusCode, message, written }) => {
  const call = {
    action: 'api:get:/version',
    elapsedTime: 12,
    requestURL: 'https://api/version',
    requestId: 'r1',
  };
  logNetworkError(new NetworkConnectionException({ ...call, message, statusCode, errorObject: null }));
  // `errorObject` is the exception as JSON text, so the row looks for its message within it.
  expect(logger.collect().at(-1)).toMatchObject({
    ...written,
    action: call.action,
    elapsedTime: 12,
    errorMessage: message,
    info: {
      requestURL: call.requestURL,
      'x-request-id': 'r1',
      errorObject: expect.stringContaining(message),
    },
  });
});
