import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Clock } from './clock';
import { Faults } from './faults';
import type { RequestRecord } from './http';
import { handleRequest } from './server';

/** Stands in for the real backend: real HTTP, data in memory, and faults that tests can inject. */
export class Backend {
  readonly faults = new Faults();
  /** Everything that the app has sent, oldest first. */
  readonly requests: RequestRecord[] = [];
  /** Requests that matched no route, such as "GET /v2/nowhere". */
  readonly unexpected: string[] = [];
  private readonly kept = new Map<unknown, unknown>();
  // Idle connections are left for the client to close. A busy process notices its time-out late, and would drop a
  // connection on which the next request has just been sent.
  private readonly server = createServer({ keepAliveTimeout: 0 }, (request, response) =>
    this.handler(request, response),
  );

  constructor(readonly clock: Clock) {}

  readonly handler = (request: IncomingMessage, response: ServerResponse): void =>
    handleRequest(this, request, response);

  /** Starts its own server, on a free port unless one is given, and returns its address. */
  async listen(port = 0): Promise<string> {
    await new Promise<void>((resolve, reject) => {
      this.server.once('error', reject).listen(port, '127.0.0.1', resolve);
    });
    return `http://127.0.0.1:${(this.server.address() as AddressInfo).port}`;
  }

  async close(): Promise<void> {
    this.server.closeAllConnections();
    await new Promise((resolve) => {
      this.server.close(resolve);
    });
  }

  /** Returns the data stored under this factory, which is called on first use and again after a reset. */
  data<T>(create: (backend: Backend) => T): T {
    if (!this.kept.has(create)) {
      this.kept.set(create, create(this));
    }
    return this.kept.get(create) as T;
  }

  reset(): void {
    this.clock.reset();
    this.faults.clear();
    this.kept.clear();
    this.requests.length = 0;
    this.unexpected.length = 0;
  }
}

export const createBackend = ({ clock = new Clock() }: { clock?: Clock } = {}): Backend => new Backend(clock);
