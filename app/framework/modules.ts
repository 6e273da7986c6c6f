import type { Action, OperationAction } from './actions';
import { app } from './app';
import type { Exception } from './exceptions';

/**
 * Every state module by its state name. A feature adds its own, beside the class:
 * `declare module '@/framework/modules' { interface ModuleTypes { cart: CartModule } }`.
 */
export interface ModuleTypes {}

export type ModuleName = keyof ModuleTypes;

export type ModuleState<Name extends ModuleName> = ModuleTypes[Name]['state'];

export interface RootState {
  /** How many operations run under each loading identifier. */
  readonly loading: Readonly<Record<string, number | undefined>>;
  readonly app: { readonly [Name in ModuleName]: ModuleState<Name> };
}

// A check against `any` never asks what an operation returns, so modules may dispatch each other's actions.
// oxlint-disable-next-line typescript/no-explicit-any
type AnyOperation = (...args: never[]) => any;

type ActionCreator<Call extends AnyOperation> = (
  ...args: Parameters<Call>
) => OperationAction<Parameters<Call>>;

export type ActionCreators<Module> = {
  readonly [
    Name in keyof Module as Module[Name] extends AnyOperation ? Name : never
  ]: Module[Name] extends AnyOperation ? ActionCreator<Module[Name]> : never;
};

type CreatorsByName = Readonly<Record<string, unknown>>;

function createCreators(module: string): CreatorsByName {
  const creators: Record<string, (...payload: readonly unknown[]) => OperationAction> = {};
  return new Proxy(creators, {
    get: (_, operation) =>
      typeof operation === 'string'
        ? (creators[operation] ??= (...payload) => ({ type: `${module}/${operation}`, payload }))
        : undefined,
  });
}

const creatorsByModule = new Map<string, CreatorsByName>();

/** Made on demand, since a feature may act on another before that one's module is loaded. */
export function actionCreatorsOf(module: string): CreatorsByName {
  const creators = creatorsByModule.get(module) ?? createCreators(module);
  creatorsByModule.set(module, creators);
  return creators;
}

/**
 * The action creators of a state module, by its name alone: `dispatch(actionsOf('cart').clearCartSummary())`.
 * Each creator stays the same function. An action that no module handles is dropped, and reported in development.
 */
export function actionsOf<Name extends ModuleName>(name: Name): ActionCreators<ModuleTypes[Name]> {
  return actionCreatorsOf(name) as ActionCreators<ModuleTypes[Name]>;
}

export function dispatch<Dispatched extends Action>(action: Dispatched): Dispatched {
  return app.store.dispatch(action);
}

/**
 * For reloads that follow a success. When one fails, that is only logged: a toast would make the success look like a
 * failure, and the customer would pay again.
 */
export function dispatchSilently(
  action: OperationAction,
  onError: (exception: Exception) => void = () => {},
): void {
  app.store.dispatch({ ...action, onError });
}

/** For rules and events that run outside a module. Screens use `useModuleState`. */
export function getRootState(): RootState {
  return app.store.getState();
}
