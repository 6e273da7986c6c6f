/*
 * Answers each HTTP request to the local backend, from reading it to sending a result or an error.
 * Control routes are tried first and skip the request log, the checks and the faults. Other
 * requests are logged, matched to a route and then paired with a planned fault, which can replace,
 * delay or repeat the normal answer. Whatever is thrown on the way ends in one place, where a
 * BackendError keeps its own status and anything else becomes a 500.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { BackendError } from './BackendError';
import { checks } from './checks';
import type { ResponseFault } from './faults';
import { readRequest, type RequestRecord, sendResponse } from './http';
import type { Backend } from './index';
import { controlRoutes } from './routes/control';
import { families } from './routes/index';
import { findRoute, type Match, type Routes } from './routing';

const apiRoutes: Routes = Object.assign({}, ...families);

/**
 * A fault can be planned for a concrete or a general name. For GET /v2/address/7 these are the
 * path, the path with its method, and both forms again with :id in place of 7.
 */
const namesOf = ({ method, path }: RequestRecord, route: string): string[] => {
  const [, routePath = ''] = route.split(' ');
  return [path, `${method} ${path}`, routePath, route];
};

/** Applies the fault, and returns whether the route should still handle the request. */
async function applyFault(fault: ResponseFault, response: ServerResponse): Promise<boolean> {
  if (fault === 'silent') {
    return false;
  }
  if (fault === 'refused') {
    response.destroy();
    return false;
  }
  if (fault === 'broken') {
    // The JSON stops after its first key under a status of 200, so the app fails at parsing and
    // not at the status.
    response.writeHead(200, { 'content-type': 'application/json' }).end('{"broken": ');
    return false;
  }
  // Both waits must pass: the fixed delay first, then whatever the fault's promise waits for.
  await wait(fault.slow);
  await fault.until;
  if (fault.status !== undefined) {
    sendResponse(response, fault.status, fault.body);
    return false;
  }
  return true;
}

async function runRoute(match: Match | undefined, record: RequestRecord, backend: Backend): Promise<unknown> {
  if (!match) {
    const endpoint = `${record.method} ${record.path}`;
    // Recorded as well as answered with 501, so a call to an endpoint without a route can still be
    // noticed afterwards.
    backend.unexpected.push(endpoint);
    throw new BackendError('NOT_IMPLEMENTED', `The local backend has no ${endpoint}`, 501);
  }
  const request = { ...record, params: match.params, backend };
  checks.forEach((check) => check(request));
  return match.handle(request);
}

async function respond(backend: Backend, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const record = await readRequest(request);
  const control = findRoute(controlRoutes, record.method, record.path);
  if (control) {
    sendResponse(response, 200, control.handle({ ...record, params: {}, backend }));
    return;
  }
  backend.requests.push(record);
  const match = findRoute(apiRoutes, record.method, record.path);
  const fault = backend.faults.take(namesOf(record, match?.route ?? ''));
  // The route runs before the fault, so its changes persist even if the app never receives the
  // answer.
  if (typeof fault === 'object' && 'afterwards' in fault) {
    const body = await runRoute(match, record, backend);
    if (await applyFault(fault.afterwards, response)) sendResponse(response, 200, body);
  } else if (fault === 'repeated') {
    // Runs the route twice for one request and sends the second result; if the first run throws,
    // the second doesn't happen.
    await runRoute(match, record, backend);
    sendResponse(response, 200, await runRoute(match, record, backend));
  } else if (!fault || (await applyFault(fault, response))) {
    sendResponse(response, 200, await runRoute(match, record, backend));
  }
}

function sendError(error: unknown, request: IncomingMessage, response: ServerResponse): void {
  if (error instanceof BackendError) {
    sendResponse(response, error.httpStatus, error.body);
    return;
  }
  console.error(`The local backend failed at ${request.method} ${request.url}:`, error);
  sendResponse(response, 500, { message: String(error) });
}

export function handleRequest(backend: Backend, request: IncomingMessage, response: ServerResponse): void {
  respond(backend, request, response).catch((error: unknown) => sendError(error, request, response));
}
