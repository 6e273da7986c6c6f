export class Stopwatch {
  constructor(private startTime?: number) {}

  start(): void {
    this.startTime = Date.now();
  }

  /** In ms; 0 before the first start. */
  elapsed(): number {
    return this.startTime === undefined ? 0 : Date.now() - this.startTime;
  }
}
