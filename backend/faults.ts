/**
 * A refused connection, a truncated body, no response at all, a delayed response, or a replaced one.
 * With `afterwards` the backend does what was asked, and only its response suffers the fault. `repeated` is a response
 * that was lost on the way, after which the phone's network layer has sent the request again by itself.
 */
export type Fault = ResponseFault | { afterwards: ResponseFault } | 'repeated';

export type ResponseFault =
  | 'refused'
  | 'broken'
  | 'silent'
  | (Delay & (Replacement | { status?: undefined }));

interface Delay {
  /** In milliseconds. */
  slow?: number;
  until?: Promise<void>;
}

interface Replacement {
  status: number;
  body?: unknown;
}

interface PlannedFault {
  path: string;
  fault: Fault;
  times: number;
}

/** A path is a concrete path or a route pattern ("/v2/address/:id"), optionally preceded by a method; "*" matches all. */
export class Faults {
  private planned: PlannedFault[] = [];

  add(path: string, fault: Fault, times = Infinity): void {
    this.planned.push({ path, fault, times });
  }

  /** Keeps the next request to the path waiting until the returned function is called. */
  hold(path: string, replacement?: Replacement): () => void {
    return this.addUntilReleased(path, (until) => ({ ...replacement, until }));
  }

  /** The backend handles the next request to the path at once, but responds only when the returned function is called. */
  holdResponse(path: string): () => void {
    return this.addUntilReleased(path, (until) => ({ afterwards: { until } }));
  }

  /** Whether a fault still waits for a request to this path. */
  isPlanned(path: string): boolean {
    return this.planned.some((planned) => planned.path === path);
  }

  clear(path?: string): void {
    this.planned = path === undefined ? [] : this.planned.filter((planned) => planned.path !== path);
  }

  private addUntilReleased(path: string, toFault: (until: Promise<void>) => Fault): () => void {
    let release = () => {};
    const until = new Promise<void>((resolve) => (release = resolve));
    this.add(path, toFault(until), 1);
    return release;
  }

  /** Returns the first fault planned for any of these names, and uses it up once. */
  take(names: readonly string[]): Fault | undefined {
    const planned = this.planned.find(({ path }) => path === '*' || names.includes(path));
    if (planned) {
      planned.times -= 1;
      this.planned = this.planned.filter(({ times }) => times > 0);
    }
    return planned?.fault;
  }
}
