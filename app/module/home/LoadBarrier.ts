const LOADS = [
  'HomeData',
  'Challenges',
  'Cart Banner',
  'Track Order',
  'Rate Order',
  'Program',
  'Credit',
] as const;

export type LoadName = (typeof LOADS)[number];

/** Collects the reports of the seven loads that make up one load of the Home tab. Such loads may overlap. */
export class LoadBarrier {
  /** Oldest first. */
  private entries: Set<LoadName>[] = [];

  /** Counts the report for the oldest load that lacks it, and returns whether that load is now complete. */
  report(name: LoadName): boolean {
    const entry = this.entries.find((reports) => !reports.has(name));
    if (!entry) {
      this.entries.push(new Set([name]));
      return false;
    }
    const isComplete = entry.add(name).size === LOADS.length;
    if (isComplete) this.entries = this.entries.filter((reports) => reports !== entry);
    return isComplete;
  }

  clear(): void {
    this.entries = [];
  }
}
