import type { ComponentType } from 'react';
import { Lifecycle } from './lifecycle/Lifecycle';
import type { MountedPage } from './lifecycle/MountedPage';
import type { Module } from './Module';
import type { ActionCreators } from './modules';

type ParamsOf<Registered> = Registered extends {
  onEnter(routeParams: infer Params, ...rest: never[]): unknown;
}
  ? Params
  : unknown;

/** Each member of a union has names of its own. */
type NameIn<Params> = Params extends object ? Extract<keyof Params, string> : never;

interface LifecycleOptions<Registered> {
  /**
   * The route parameters that make it another page. When the navigator returns to the page with another value
   * in one of them, the visit ends and the next one starts with the merged parameters. No other page can use
   * the module's state meanwhile: one that was covered by such a page enters again when it is returned to.
   */
  readonly newVisitOn?: readonly NameIn<ParamsOf<Registered>>[];
}

export class ModuleProxy<Registered extends Module<string, object>> {
  private readonly pages: MountedPage[] = [];

  constructor(
    private readonly module: Registered,
    private readonly actions: ActionCreators<Registered>,
  ) {}

  getActions(): ActionCreators<Registered> {
    return this.actions;
  }

  /**
   * Returns the component with the module's lifecycle running while it is mounted. A screen starts a new visit;
   * a part of a screen, such as a cart bar, joins the visit that is running.
   */
  attachLifecycle<Props extends object>(
    Component: ComponentType<Props>,
    { newVisitOn = [] }: LifecycleOptions<Registered> = {},
  ): ComponentType<Props> {
    const { module, pages } = this;
    return function AttachedComponent(props: Props) {
      return (
        <>
          <Lifecycle module={module} pages={pages} newVisitOn={newVisitOn} isScreen={'route' in props} />
          <Component {...props} />
        </>
      );
    };
  }
}
