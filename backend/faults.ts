/** A refused connection, a truncated body, no response at all, a delayed response, or a replaced one. */
export type Fault =
  | 'refused'
  | 'broken'
  | 'silent'
  | { slow: number }
  | { status: number; body?: unknown; slow?: number };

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

  clear(path?: string): void {
    this.planned = path === undefined ? [] : this.planned.filter((planned) => planned.path !== path);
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
