import { APIException } from '@/framework';
import { textOrNull } from './exchange';

/** The error code in the backend's response, which may differ from the exception's `errorCode`. */
export const responseErrorCode = (error: unknown): string | null =>
  error instanceof APIException ? textOrNull(error.responseData.error_code) : null;

/** What the backend says about its rejection: a sentence for the customer, or JSON. Empty without a message. */
export const responseErrorMessage = (error: unknown): string =>
  (error instanceof APIException && textOrNull(error.responseData.error_message)) || '';

export const hasErrorCode = (error: unknown, codes: readonly string[]): boolean =>
  codes.includes(responseErrorCode(error) ?? '');
