import type { Backend } from '@backend/index';

const watched = new Set<Backend>();

export const watchBackend = (backend: Backend): void => void watched.add(backend);

/** The requests since the last call that the local backend has no route for. */
export const takeUnexpectedRequests = (): string[] =>
  [...watched].flatMap(({ unexpected }) =>
    unexpected.splice(0).map((name) => `The local backend has no ${name}`),
  );
