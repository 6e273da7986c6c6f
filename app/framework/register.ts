import { setStateAction } from './actions';
import { app, loadModule, type ActionHandler } from './app';
import { bindOperation } from './bindOperation';
import type { Module } from './Module';
import { ModuleProxy } from './ModuleProxy';
import { actionCreatorsOf, type ActionCreators, type ModuleName, type ModuleTypes } from './modules';
import { initialBranches } from './reducer';

/** A name that stands in the table of modules belongs to the class given there. */
type Declared<Name extends string> = Name extends ModuleName ? ModuleTypes[Name] : unknown;

type Methods = readonly (readonly [name: string, operation: ActionHandler])[];

/** The operations that the module's own class declares, in their decorated form. */
function getMethods(module: Module<string, object>): Methods {
  // Getters aren't called here, since what they read may not exist yet.
  const members = Object.getOwnPropertyDescriptors(Object.getPrototypeOf(module));
  return Object.entries<PropertyDescriptor>(members).flatMap(([name, { value }]) =>
    name !== 'constructor' && typeof value === 'function' ? [[name, value as ActionHandler] as const] : [],
  );
}

export function register<Registered extends Module<string, object>>(
  module: Registered & Declared<Registered['name']>,
): ModuleProxy<Registered> {
  const { name, initialState } = module;
  app.initialStates.set(name, initialState);
  if (module.state == null) {
    app.store.dispatch(setStateAction(name, initialState, `@@${name}/@@init`));
  }
  const creators = actionCreatorsOf(name);
  const methods = getMethods(module);
  methods.forEach(([operation, handler]) => {
    app.actionHandlers.set(`${name}/${operation}`, bindOperation(module, handler));
  });
  const actions = Object.fromEntries(methods.map(([operation]) => [operation, creators[operation]]));
  return new ModuleProxy<Registered>(module, actions as ActionCreators<Registered>);
}

/**
 * Names the file of each state module. A file loads, and so registers its module, with the first action for the
 * module, the first read of its branch or the first of its screens. Since the branch is there from now on,
 * registering leaves the store alone, and may happen while a screen renders.
 */
export function declareModules(files: { readonly [Name in ModuleName]?: () => unknown }): void {
  for (const [name, load] of Object.entries(files)) {
    app.moduleFiles.set(name, load);
    Object.defineProperty(initialBranches, name, {
      get() {
        loadModule(name);
        return app.initialStates.get(name);
      },
    });
  }
}
