import { APIException } from '@/framework';
import { textOrNull } from './exchange';

/** The error code in the backend's response, which may differ from the exception's `errorCode`. */
export const responseErrorCode = (error: unknown): string | null =>
  error instanceof APIException ? textOrNull(error.responseData.error_code) : null;

export const hasErrorCode = (error: unknown, codes: readonly string[]): boolean =>
  codes.includes(responseErrorCode(error) ?? '');
