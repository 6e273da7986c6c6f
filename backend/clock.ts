/** The backend's own time: it runs like every clock, and can be set and moved on. */
export class Clock {
  private ahead = 0;

  now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  set(moment: Date): void {
    this.ahead = moment.getTime() - Date.now();
  }

  advance(milliseconds: number): void {
    this.ahead += milliseconds;
  }

  reset(): void {
    this.ahead = 0;
  }
}
