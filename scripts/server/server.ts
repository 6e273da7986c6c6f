import { once } from 'node:events';
import { createReadStream, existsSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { createConnectMiddleware, loadConfig, runBuild } from 'metro';
import { type Backend, createBackend } from '@backend/index';
import { isForMetro, isOwnRequest, LOOPBACK, pathOf } from './access.ts';
import { page } from './page.ts';

const root = process.cwd();

/** The entry of the script bundle that each page runs. */
type Pages = Readonly<Record<string, string>>;

export const APP_ENTRY = 'index.ts';

const developmentPages: Pages = { '/': APP_ENTRY, '/kit': 'scripts/kit/index.tsx' };

export const bundleOf = (entry: string) =>
  `/${entry.replace(/\.tsx?$/, '')}.bundle?platform=web&dev=true&minify=false`;

/** The pages' scripts as a release has them: built once, then served as they are. */
async function buildScripts(pages: Pages): Promise<ReadonlyMap<string, string>> {
  const config = await loadConfig({ cwd: root });
  const scripts = new Map<string, string>();
  for (const entry of Object.values(pages)) {
    const { code } = await runBuild(config, { entry, platform: 'web', dev: false, minify: true });
    scripts.set(`/${entry}.js`, code);
  }
  return scripts;
}

/** The API and the log server. */
export const backendPath = /^\/(api|event|v1)\//;

const fontFile = /^\/fonts\/([a-z]+)\/([a-z0-9-]+\.woff2)$/;

/** The package file behind the address of a typeface. */
function fontAt(path: string): string | undefined {
  if (path === '/fonts/flags.woff2') return 'country-flag-emoji-polyfill/dist/TwemojiCountryFlags.woff2';
  const [, family, name] = fontFile.exec(path) ?? [];
  return family && name && join('@fontsource', family, 'files', name);
}

export function sendFont(path: string, response: ServerResponse): boolean {
  const font = fontAt(path);
  const file = font && join(root, 'node_modules', font);
  if (!file || !existsSync(file)) {
    return false;
  }
  response.writeHead(200, { 'content-type': 'font/woff2', 'cache-control': 'max-age=86400' });
  createReadStream(file).pipe(response);
  return true;
}

/** Takes any free port when another program has this one. */
async function listen(server: Server, port: number, host: string): Promise<void> {
  server.listen(port, host);
  try {
    await once(server, 'listening');
  } catch (error) {
    if (port === 0) throw error;
    await listen(server, 0, host);
  }
}

export interface DevelopmentServer {
  address: string;
  close: () => Promise<void>;
}

interface ServerOptions {
  pages?: Pages;
  isRelease?: boolean;
  /** The address to listen on, for a phone in the same network. By default only this computer is served. */
  host?: string;
}

/** One process on one port: the pages, their script bundles, the typefaces and the local backend under /api. */
export async function startServer(
  port: number,
  { pages = developmentPages, isRelease = false, host = LOOPBACK }: ServerOptions = {},
): Promise<DevelopmentServer & { backend: Backend }> {
  const metro = await createConnectMiddleware(await loadConfig({ cwd: root }));
  const backend = createBackend();
  const scripts = isRelease ? await buildScripts(pages) : undefined;

  const handleRequest = (request: IncomingMessage, response: ServerResponse) => {
    if (!isOwnRequest(request.headers, host)) {
      response.writeHead(403).end();
      return;
    }
    const path = pathOf(request.url);
    if (backendPath.test(path)) {
      backend.handler(request, response);
      return;
    }
    const entry = pages[path];
    if (entry) {
      const html = page('Tolvik', scripts ? `/${entry}.js` : bundleOf(entry), entry === APP_ENTRY);
      response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(html);
      return;
    }
    const script = scripts?.get(path);
    if (script) {
      response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' }).end(script);
      return;
    }
    const sendNotFound = () => response.writeHead(404).end();
    if (isForMetro(request.url ?? '/', Object.values(pages))) {
      metro.middleware(request, response, sendNotFound);
    } else if (!sendFont(path, response)) {
      sendNotFound();
    }
  };

  const server = createServer(handleRequest);
  await listen(server, port, host);
  return {
    backend,
    address: `http://${host === LOOPBACK ? 'localhost' : host}:${(server.address() as AddressInfo).port}`,
    close: async () => {
      server.closeAllConnections();
      await new Promise((resolve) => {
        server.close(resolve);
      });
      await metro.end();
    },
  };
}
