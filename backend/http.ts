/*
 * Translates between Node's HTTP objects and the plain values that the backend works with.
 * `readRequest` turns an incoming message into a record with its path, query and parsed body, and
 * `sendResponse` writes the result as JSON or passes a file on to `sendFile`.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { parseWithDate } from '@/framework/parseWithDate';
import { FileResponse } from './FileResponse';
import type { BackendRequest } from './routing';

export type RequestRecord = Omit<BackendRequest, 'params' | 'backend'>;

/**
 * The lookahead leaves the slash in the path and spares longer names: `/api/version` becomes
 * `/version`, while `/apiary` stays whole.
 */
const basePath = /^\/api(?=\/)/;

async function readText(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) {
    chunks.push(chunk);
  }
  // Decoded only when complete, since a character of several bytes may be split between two
  // chunks.
  return Buffer.concat(chunks).toString();
}

export async function readRequest(request: IncomingMessage): Promise<RequestRecord> {
  const text = await readText(request);
  // Splits at the first question mark only; any later one stays in `search`.
  const [fullPath = '/', search = ''] = (request.url ?? '/').split(/\?(.*)/s);
  const [base = ''] = basePath.exec(fullPath) ?? [];
  return {
    method: request.method ?? 'GET',
    path: fullPath.slice(base.length),
    search,
    query: Object.fromEntries(new URLSearchParams(search)),
    headers: Object.fromEntries(
      Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
    ),
    body: text === '' ? {} : parseWithDate(text),
    text,
    address: `http://${request.headers.host}${base}`,
  };
}

/** Video players ask for parts of a file, and can't seek without them. */
function sendFile(response: ServerResponse, { contentType, content }: FileResponse): void {
  // A missing header, or a range without a start, leaves `from` undefined, and the whole file is
  // sent. A start of "0" counts, being a non-empty string.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(response.req.headers.range ?? '') ?? [];
  response.setHeader('content-type', contentType);
  if (!from) {
    response.end(content);
    return;
  }
  // For 1,000 bytes, `bytes=200-` gives 999 as the last position, and so does an end beyond the
  // file.
  const last = Math.min(to ? Number(to) : Infinity, content.length - 1);
  response.statusCode = 206;
  response.setHeader('content-range', `bytes ${from}-${last}/${content.length}`);
  response.end(content.slice(Number(from), last + 1));
}

export function sendResponse(response: ServerResponse, status: number, body: unknown): void {
  if (body instanceof FileResponse) {
    // Set first, because `sendFile` replaces it with 206 for a partial response.
    response.statusCode = status;
    sendFile(response, body);
    return;
  }
  response
    .writeHead(status, { 'content-type': 'application/json' })
    .end(JSON.stringify(body === undefined ? {} : body));
}
