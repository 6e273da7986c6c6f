import { APIException } from '@/framework';
import { textOrNull } from './exchange';

/** The backend's own code for what it refused; the exception's `errorCode` may be another. */
export const responseErrorCode = (failure: unknown): string | null =>
  failure instanceof APIException ? textOrNull(failure.responseData.error_code) : null;
