import type { BackendRequest } from './routing';

/** Runs before the route of every request to the API, and refuses by throwing a `Refusal`. */
export type Check = (request: BackendRequest) => void;

export const checks: readonly Check[] = [];
