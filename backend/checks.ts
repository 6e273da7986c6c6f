import type { BackendRequest } from './routing';
import { checkSession } from './session';
import { checkSignature } from './signature';

/** Runs before the route of every request to the API, and refuses by throwing a `BackendError`. */
export type Check = (request: BackendRequest) => void;

/** Log records and images come and go without signature and session. */
const isOpen = ({ path }: BackendRequest): boolean => /^\/(event|images)\//.test(path);

const forAPI =
  (check: Check): Check =>
  (request) => {
    if (!isOpen(request)) check(request);
  };

export const checks: readonly Check[] = [checkSignature, checkSession].map(forAPI);
