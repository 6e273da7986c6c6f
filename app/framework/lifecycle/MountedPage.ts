import type { Task } from 'redux-saga';
import { app, executeAction, type ActionHandler } from '../app';
import { bindOperation } from '../bindOperation';
import { all, delay } from '../effects';
import type { Module } from '../Module';

type LifecycleOperation =
  | 'onEnter'
  | 'onDestroy'
  | 'onTick'
  | 'onAppActive'
  | 'onAppInactive'
  | 'onFocus'
  | 'onBlur';

interface PageKind {
  /** The navigator renders it. Other components are parts of a screen, such as a cart bar. */
  readonly isScreen: boolean;
  /** The state belongs to this page alone, so that no two pages can use it together. */
  readonly ownsState: boolean;
  /** Whether its route is still in the stack: it stays mounted while it slides out. */
  readonly isOpen: () => boolean;
}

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

  /** @param pages the module's mounted components, oldest first */
  constructor(
    private readonly module: Module<string, object>,
    private readonly pages: MountedPage[],
    private readonly kind: PageKind,
  ) {}

  enter(routeParams: unknown): void {
    const former = this.pages.at(-1);
    if (former && this.kind.ownsState) {
      former.giveWay();
    }
    this.pages.push(this);
    this.isOvertaken = false;
    if (!former || this.startsVisit) {
      this.startVisit();
    }
    this.module.subscriptions.open();
    this.run('onEnter', routeParams);
    this.startTicks();
  }

  /** A page that was replaced leaves after the new one has entered, and must not reset what that one shows. */
  leave(): void {
    this.ticks?.cancel();
    const holdsVisit = this.visitedPage === this;
    this.pages.splice(this.pages.indexOf(this), 1);
    const wasLast = this.pages.length === 0;
    if (holdsVisit || wasLast) {
      this.endVisit();
    }
    if (wasLast) {
      this.module.subscriptions.close();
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

  private get startsVisit(): boolean {
    return this.kind.isScreen || this.kind.ownsState;
  }

  /** None where only parts of screens are mounted, such as cart bars: their one visit lasts over several pages. */
  private get visitedPage(): MountedPage | undefined {
    return this.pages.filter((page) => page.startsVisit).at(-1);
  }

  private run(name: LifecycleOperation, ...args: readonly unknown[]): void {
    const operation = this.operation(name);
    if (operation) {
      app.taskRunner.run(executeAction, this.typeOf(name), operation, ...args);
    }
  }

  private endVisit(): void {
    this.startVisit();
    this.run('onDestroy');
  }

  private startVisit(): void {
    this.module.visits.start(this.visitedPage?.kind.isOpen ?? (() => true));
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
