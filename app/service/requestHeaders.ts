export const HMAC = 'x-hmac';
export const CLIENT_ID = 'x-client-id';
export const TIMESTAMP = 'x-timestamp';
export const REQUEST_ID = 'x-request-id';
export const DEVICE_VERSION = 'x-version';
export const SESSION_ID = 'SessionId';
export const SESSION_TOKEN = 'x-session-token';
export const DEVICE_ID = 'deviceId';
