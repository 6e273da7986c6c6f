import type { BackendRequest } from './routing';
import { checkSession } from './session';
import { checkSignature } from './signature';

/** Runs before the route of every API request, and rejects it by throwing a `BackendError`. */
export type Check = (request: BackendRequest) => void;

/** Log uploads, images, web pages and the link vendor need neither a signature nor a session. */
const isOpen = ({ path }: BackendRequest): boolean =>
  /^\/(event|site|images)\//.test(path) || path === '/v1/url';

const forAPI =
  (check: Check): Check =>
  (request) => {
    if (!isOpen(request)) check(request);
  };

export const checks: readonly Check[] = [checkSignature, checkSession].map(forAPI);
