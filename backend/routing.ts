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
  /** Parsed as the app parses answers, so that times are dates. */
  body: Body;
  /** The body as sent. */
  text: string;
  /** Where this backend is reached, for the addresses of images: `${address}/images/...`. */
  address: string;
  backend: Backend;
}

interface Handler {
  /** A method, so that a route may name the record that it expects as its body. */
  answer(request: BackendRequest): unknown;
}

/** A route's answer by method and path: `'GET /v2/address/:id': ({ params }) => ...`. */
export type Routes = Readonly<Record<`${Method} /${string}`, Handler['answer']>>;

export interface Match {
  /** The route as it stands in its table. */
  route: string;
  answer: Handler['answer'];
  params: Record<string, string>;
}

function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const wanted = pattern.split('/');
  const given = path.split('/');
  const fits =
    wanted.length === given.length &&
    wanted.every((segment, at) => (segment.startsWith(':') ? given[at] !== '' : segment === given[at]));
  return fits
    ? Object.fromEntries(
        wanted.flatMap((segment, at) =>
          segment.startsWith(':') ? [[segment.slice(1), decodeURIComponent(given[at] ?? '')]] : [],
        ),
      )
    : undefined;
}

/** The route for a request; one that names its path in full goes before one with named segments. */
export function findRoute(routes: Routes, method: string, path: string): Match | undefined {
  return Object.entries(routes)
    .flatMap(([route, answer]) => {
      const [routeMethod, pattern = ''] = route.split(' ');
      const params = routeMethod === method ? matchPath(pattern, path) : undefined;
      return params ? [{ route, answer, params }] : [];
    })
    .toSorted((a, b) => Object.keys(a.params).length - Object.keys(b.params).length)[0];
}
