import type { Backend } from './index';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export interface BackendRequest<Body = unknown> {
  method: string;
  /** Without the API's base path and the query. */
  path: string;
  /** The query as sent, without "?". */
  search: string;
  query: Readonly<Record<string, string>>;
  /** The values of the route's named segments. */
  params: Readonly<Record<string, string>>;
  headers: Readonly<Record<string, string>>;
  /** Parsed as the app parses responses, so that timestamps become dates. */
  body: Body;
  /** The body as sent. */
  text: string;
  /** Where this backend is reached, for the addresses of images: `${address}/images/...`. */
  address: string;
  backend: Backend;
}

interface Handler {
  /** A method, so that a route may name the record that it expects as its body. */
  handle(request: BackendRequest): unknown;
}

/** Handlers by method and path: `'GET /v2/address/:id': ({ params }) => ...`. */
export type Routes = Readonly<Record<`${Method} /${string}`, Handler['handle']>>;

export interface Match {
  /** The route's key in its table. */
  route: string;
  handle: Handler['handle'];
  params: Record<string, string>;
}

function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const expected = pattern.split('/');
  const given = path.split('/');
  const fits =
    expected.length === given.length &&
    expected.every((segment, at) => (segment.startsWith(':') ? given[at] !== '' : segment === given[at]));
  return fits
    ? Object.fromEntries(
        expected.flatMap((segment, at) =>
          segment.startsWith(':') ? [[segment.slice(1), decodeURIComponent(given[at] ?? '')]] : [],
        ),
      )
    : undefined;
}

/** Finds the route for a request; a literal path wins over one with named segments. */
export function findRoute(routes: Routes, method: string, path: string): Match | undefined {
  return Object.entries(routes)
    .flatMap(([route, handle]) => {
      const [routeMethod, pattern = ''] = route.split(' ');
      const params = routeMethod === method ? matchPath(pattern, path) : undefined;
      return params ? [{ route, handle, params }] : [];
    })
    .toSorted((a, b) => Object.keys(a.params).length - Object.keys(b.params).length)[0];
}
