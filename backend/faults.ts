/** What goes wrong with an answer: no connection, a cut-off text, no answer ever, a late one, or another one. */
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

/** A path is a concrete one, a route's own ("/v2/address/:id"), either with its method before it, or "*". */
export class Faults {
  private planned: PlannedFault[] = [];

  add(path: string, fault: Fault, times = Infinity): void {
    this.planned.push({ path, fault, times });
  }

  clear(path?: string): void {
    this.planned = path === undefined ? [] : this.planned.filter((planned) => planned.path !== path);
  }

  /** The fault for a request that goes by these names; it counts as used. */
  take(names: readonly string[]): Fault | undefined {
    const planned = this.planned.find(({ path }) => path === '*' || names.includes(path));
    if (planned) {
      planned.times -= 1;
      this.planned = this.planned.filter(({ times }) => times > 0);
    }
    return planned?.fault;
  }
}
