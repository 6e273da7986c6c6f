import { produce, type Draft } from 'immer';
import { setStateAction } from './actions';
import { app } from './app';
import type { Operation } from './effects';
import { Subscriptions } from './lifecycle/Subscriptions';
import type { LoggerImpl } from './log/LoggerImpl';
import type { RootState } from './modules';
import { Visits } from './visits';

type Recipe<State> = (draft: Draft<State>) => void;

/** Allows a field to be left out, but not to be given as undefined unless the state allows it. */
type FieldsOf<State, Update> = { [Key in keyof Update]: Key extends keyof State ? State[Key] : never };

/**
 * Base of every state module: owns the branch `name` of the app's state. Its generator methods are the
 * feature's operations, and each of them is an action.
 */
export class Module<Name extends string, State extends object> {
  /** Operations check here, after each wait, whether their response is still wanted. */
  readonly visits = new Visits();
  readonly subscriptions = new Subscriptions();

  constructor(
    readonly name: Name,
    readonly initialState: State,
  ) {}

  /** An attached component mounts; a screen gets its route's parameters. */
  onEnter?(routeParams: unknown): Operation<unknown>;
  /** The newest screen unmounts, or the last attached component of any kind. */
  onDestroy?(): Operation<unknown>;
  /** Runs at entry and then in the period that `Interval` gives. */
  onTick?(): Operation<unknown>;
  onAppActive?(): Operation<unknown>;
  onAppInactive?(): Operation<unknown>;
  onFocus?(): Operation<unknown>;
  onBlur?(): Operation<unknown>;

  get rootState(): RootState {
    return app.store.getState();
  }

  get state(): State {
    return (this.rootState.app as Readonly<Record<string, unknown>>)[this.name] as State;
  }

  get logger(): LoggerImpl {
    return app.logger;
  }

  /** Merges fields into the state, or edits a copy of it in a recipe. Without a change no screen renders again. */
  protected setState(recipe: Recipe<State>): void;
  protected setState<Update extends Partial<State>>(fields: Update & FieldsOf<State, Update>): void;
  protected setState(update: Partial<State> | Recipe<State>): void {
    const { state } = this;
    const next = typeof update === 'function' ? edited(state, update) : merged(state, update);
    if (next !== state) {
      app.store.dispatch(setStateAction(this.name, next, `@@${this.name}/setState`));
    }
  }
}

function edited<State extends object>(state: State, recipe: Recipe<State>): State {
  return produce(state, (draft) => {
    recipe(draft);
  });
}

function merged<State extends object>(state: State, fields: Partial<State>): State {
  const keys = Object.keys(fields) as (keyof State)[];
  const isSame = keys.every((key) => key in state && Object.is(state[key], fields[key]));
  return isSame ? state : { ...state, ...fields };
}
