import { once } from 'node:events';
import { createServer, get } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Backend } from '@backend/index';
import { LOOPBACK, pathOf } from './access.ts';
import { page } from './page.ts';
import { APP_ENTRY, backendPath, bundleOf, type DevelopmentServer, sendFont } from './server.ts';

export interface PrebuiltApp {
  script: Buffer;
  /** The Metro that built the script also serves its images. */
  metroAddress: string;
}

/** The development build, since a release doesn't report unhandled actions. */
export async function prebuildApp(metroAddress: string): Promise<PrebuiltApp> {
  const response = await fetch(metroAddress + bundleOf(APP_ENTRY));
  if (!response.ok) {
    throw new Error(`The app's script was not built: ${await response.text()}`);
  }
  return { script: Buffer.from(await response.arrayBuffer()), metroAddress };
}

/** Serves the prebuilt app and this backend on a free port. */
export async function startJourneyServer(app: PrebuiltApp, backend: Backend): Promise<DevelopmentServer> {
  const server = createServer((request, response) => {
    const path = pathOf(request.url);
    if (backendPath.test(path)) {
      backend.handler(request, response);
    } else if (path === '/') {
      response
        .writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
        .end(page('Tolvik', '/index.js'));
    } else if (path === '/index.js') {
      response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' }).end(app.script);
    } else if (!sendFont(path, response)) {
      get(app.metroAddress + request.url, (asset) => {
        asset.pipe(response.writeHead(asset.statusCode ?? 502, asset.headers));
      }).on('error', () => response.destroy());
    }
  });
  await once(server.listen(0, LOOPBACK), 'listening');
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      server.close().closeAllConnections();
      await once(server, 'close');
    },
  };
}
