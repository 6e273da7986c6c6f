import type { Task } from 'redux-saga';
import { app, executeAction, type ActionHandler } from '../app';
import { all, delay } from '../effects';
import { bindOperation } from '../bindOperation';
import type { Module } from '../Module';

type LifecycleOperation =
  | 'onEnter'
  | 'onDestroy'
  | 'onTick'
  | 'onAppActive'
  | 'onAppInactive'
  | 'onFocus'
  | 'onBlur';

/** The next tick waits for a slow one, so that a refresh never overtakes itself. */
function* tickForever(type: string, tick: ActionHandler, seconds: number) {
  while (true) {
    yield* all([executeAction(type, tick), delay(seconds * 1000)]);
  }
}

/** A mounted component that runs its module's lifecycle. Several may share one module and its state. */
export class MountedPage {
  private isOvertaken = false;
  private ticks: Task | undefined;

  /**
   * @param pages the module's mounted pages; the last one to enter holds the visit
   * @param ownsState whether the state belongs to this page alone, so that no two pages can use it together
   */
  constructor(
    private readonly module: Module<string, object>,
    private readonly pages: MountedPage[],
    private readonly ownsState: boolean,
  ) {}

  enter(routeParams: unknown): void {
    const former = this.pages.at(-1);
    if (former && this.ownsState) {
      former.giveWay();
    }
    this.pages.push(this);
    this.isOvertaken = false;
    this.module.visits.start();
    this.run('onEnter', routeParams);
    this.startTicks();
  }

  /** A page that was replaced leaves after the new one has entered, and must not reset what that one shows. */
  leave(): void {
    this.ticks?.cancel();
    const holdsVisit = this.pages.at(-1) === this;
    this.pages.splice(this.pages.indexOf(this), 1);
    if (holdsVisit) {
      this.endVisit();
    }
  }

  focus(routeParams: unknown): void {
    if (this.isOvertaken) {
      this.leave();
      this.enter(routeParams);
    }
    this.run('onFocus');
  }

  /** Tells the module of a change, unless its state shows another page by now. */
  notify(change: 'onBlur' | 'onAppActive' | 'onAppInactive'): void {
    if (!this.isOvertaken) {
      this.run(change);
    }
  }

  giveWay(): void {
    this.isOvertaken = true;
    this.ticks?.cancel();
    this.endVisit();
  }

  private run(name: LifecycleOperation, ...args: readonly unknown[]): void {
    const operation = this.operation(name);
    if (operation) {
      app.taskRunner.run(executeAction, this.typeOf(name), operation, ...args);
    }
  }

  private endVisit(): void {
    this.module.visits.start();
    this.run('onDestroy');
  }

  private startTicks(): void {
    const tick = this.operation('onTick');
    if (tick?.tickInterval) {
      this.ticks = app.taskRunner.run(tickForever, this.typeOf('onTick'), tick, tick.tickInterval);
    }
  }

  private operation(name: LifecycleOperation): ActionHandler | undefined {
    const operation = this.module[name];
    return operation && bindOperation(this.module, operation);
  }

  private typeOf(name: LifecycleOperation): string {
    return `${this.module.name}/${name}`;
  }
}
