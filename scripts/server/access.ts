import type { IncomingHttpHeaders } from 'node:http';
import { posix } from 'node:path';

export const LOOPBACK = '127.0.0.1';

const LOCAL_NAMES = ['localhost', LOOPBACK];

/**
 * Whether a request comes from the server's own pages or from a local tool. A foreign `Host` is another site whose
 * name points here; a foreign `Origin` or `Sec-Fetch-Site` is another site's fetch or script tag.
 */
export function isOwnRequest(headers: IncomingHttpHeaders, ownHost: string): boolean {
  const { host = '', origin, 'sec-fetch-site': site = 'none', 'sec-fetch-mode': mode } = headers;
  return (
    [...LOCAL_NAMES, ownHost].includes(host.replace(/:\d+$/, '')) &&
    (origin === undefined || origin === `http://${host}`) &&
    (site === 'none' || site === 'same-origin' || mode === 'navigate')
  );
}

/** Not `new URL()`, which throws for "//" and takes "//name/" for a host. */
export const pathOf = (url = '/'): string => url.replace(/\?.*/, '');

const ASSET = /^\/assets\/(app|scripts|node_modules)\/[\w@./-]+$/;

/** With these, Metro takes another file than the path names. */
const FILE_PARAMETERS = ['bundleEntry', 'unstable_path'];

/**
 * Whether this is the script of one of these entries, its source map or an image. Asked for anything else, Metro
 * would bundle or send any file of the project, a release's scripts included.
 */
export function isForMetro(url: string, entries: readonly string[]): boolean {
  const path = pathOf(url);
  const query = new URLSearchParams(url.slice(path.length));
  if (FILE_PARAMETERS.some((name) => query.has(name))) return false;
  if (ASSET.test(path)) return posix.normalize(path) === path;
  const names = entries.map((entry) => `/${entry.replace(/\.tsx?$/, '')}`);
  return names.some((name) => path === `${name}.bundle` || path === `${name}.map`);
}
